#!/usr/bin/env python3
"""Prints boxes for a room seen at an angle, to be copied into a drawing: furniture, steps, machines of a size that
places.svg doesn't have, in the same light and colours.

usage: room.py [--slope .5] X Y 'NAME: A1 A2 B1 B2 LOW HIGH COLOUR' ...

X Y is where the far corner of the floor lies in the picture. From there a box reaches from A1 to A2 along the right wall,
from B1 to B2 along the left one, and from LOW to HIGH; on the floor it casts a shadow. A bookcase at the left wall:

    tools/room.py 683 215 'bookcase: 0 44 196 424 0 226 brown'

The comment over a box tells the matrix of a <g> for whatever is drawn on one of its faces: 0 0 is the left end of the
foot of a side, and the far corner of the top.
"""
import argparse

ACROSS = .86                    # of a step along a wall; the slope tells how far that goes down


class Room:
    def __init__(self, x, y, slope):
        self.x, self.y, self.down = x, y, ACROSS * slope

    def at(self, a, b, height):
        return f'{self.x + ACROSS * (a - b):.0f} {self.y + self.down * (a + b) - height:.0f}'

    def box(self, name, a1, a2, b1, b2, low, high, colour):
        far, right, near, left = (self.at(a, b, high) for a, b in ((a1, b1), (a2, b1), (a2, b2), (a1, b2)))
        right_foot, near_foot, left_foot = (self.at(a, b, low) for a, b in ((a2, b1), (a2, b2), (a1, b2)))
        shadow = ' '.join(self.at(a, b, 0) for a, b in (
            (a2, b1), (a2, b2), (a2 - 10, b2 + 26), (a1 - 10, b2 + 26), (a1 - 10, b1), (a1, b1)))
        falls = f'{ACROSS:g} {self.down:.3g}'
        return (f'<!-- {name}; left side: matrix({falls} 0 1 {left_foot}), '
                f'right side: matrix({ACROSS:g} -{self.down:.3g} 0 1 {near_foot}), '
                f'top: matrix({falls} -{falls} {far}) -->\n' +
                f'<path class="shadow" d="M{shadow}Z"/>\n' * (low == 0) +
                f'<g class="soft {colour}" stroke-width="1.7">'
                f'<path d="M{far} {right} {right_foot} {near_foot} {left_foot} {left}Z"/>'
                f'<path class="dark" d="M{left} {near} {near_foot} {left_foot}Z"/>'
                f'<path class="lit" d="M{far} {right} {near} {left}Z"/>'
                f'<path fill="none" d="M{left} {near} {right}M{near} {near_foot}"/></g>')


if __name__ == '__main__':
    arguments = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    arguments.add_argument('x', type=float)
    arguments.add_argument('y', type=float)
    arguments.add_argument('boxes', nargs='+')
    arguments.add_argument('--slope', type=float, default=.6)
    chosen = arguments.parse_args()
    room = Room(chosen.x, chosen.y, chosen.slope)
    for box in chosen.boxes:
        name, numbers = box.split(':')
        *numbers, colour = numbers.split()
        print(room.box(name, *map(float, numbers), colour))
