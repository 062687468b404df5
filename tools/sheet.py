#!/usr/bin/env python3
"""Lays the pictures of one drawing file out on one sheet, each with its name and size, to look them over.

usage: sheet.py DRAWING.svg [SHEET.png] [--only PREFIX]        SHEET: build/NAME-sheet.png

Of kit.svg, places.svg, cast.svg and tools.svg it shows the parts; those that take any colour are orange, or a soft blue.
"""
import argparse
import os
import sys

import pictures

WIDTH, GAP, TEXT = 1700, 14, 20


def pictures_of(path):
    """-> [(title, how it is shown, width, height)], the styles and parts that this needs, whether all went well"""
    drawn, whole = pictures.build('build/assets', [path])
    shown = []
    for name, picture in drawn.items():
        scale = min(1, 683 / picture.width)             # backgrounds at half their size
        width, height = picture.width * scale, picture.height * scale
        shown.append((f'{name} {picture.width}x{picture.height}',
                      f'<image href="{name}.png" width="{width}" height="{height}"/>', width, height))
    return shown, '', whole


def parts_of(drawing):
    """the same"""
    width, height, place, colour = {
        'places.svg': (226, 226, 'translate(113 165) scale(.68)', 'soft blue'),
        'cast.svg': (140, 250, 'translate(60 185)', 'cast c-orange'),
    }.get(os.path.basename(drawing.path), (130, 130, 'translate(65 65)', 'orange'))
    shown = [(name, f'<svg width="{width}" height="{height}"><use href="#{name}" class="{colour}" transform="{place}"/></svg>',
              width, height) for name in drawing.own_parts]
    return shown, drawing.needed_by(''.join(how for _, how, _, _ in shown)), True


if __name__ == '__main__':
    arguments = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    arguments.add_argument('drawing')
    arguments.add_argument('sheet', nargs='?')
    arguments.add_argument('--only', metavar='PREFIX', default='')
    chosen = arguments.parse_args()
    file = os.path.basename(chosen.drawing)
    parts = {os.path.basename(drawing.path): drawing for drawing in pictures.shared_drawings()}
    shown, needed, whole = parts_of(parts[file]) if file in parts else pictures_of(chosen.drawing)

    x = y = GAP
    row, body = 0, ''
    for title, how, width, height in shown:
        if not title.startswith(chosen.only):
            continue
        cell = max(width, 8 * len(title))
        if x + cell > WIDTH:
            x, y, row = GAP, y + row + TEXT + GAP, 0
        body += f'<g transform="translate({x} {y})">{how}<text fill="#000" y="{height + 14}">{title}</text></g>'
        x, row = x + cell + GAP, max(row, height)
    height = y + row + TEXT + GAP
    sheet = chosen.sheet or f'build/{os.path.splitext(file)[0]}-sheet.png'
    pictures.draw(f'<svg xmlns="http://www.w3.org/2000/svg" width="{WIDTH}" height="{height}" font-family="Lato" '
                  f'font-size="13" {pictures.PEN}>{needed}<path fill="#cfe6b4" d="M0 0H{WIDTH}V{height}H0Z"/>'
                  f'{body}</svg>', 'build/assets', sheet)
    print(sheet)
    sys.exit(not whole)
