#!/usr/bin/env python3
"""Lays the pictures of one drawing file out on one sheet, each with its name and size, to look them over.

usage: sheet.py DRAWING.svg [SHEET.png] [--only PREFIX]        SHEET: build/NAME-sheet.png
"""
import argparse
import os
import subprocess
import sys

import pictures

WIDTH, GAP, TEXT = 1700, 14, 20

if __name__ == '__main__':
    arguments = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    arguments.add_argument('drawing')
    arguments.add_argument('sheet', nargs='?')
    arguments.add_argument('--only', metavar='PREFIX', default='')
    chosen = arguments.parse_args()
    folder = 'build/assets'
    drawn, whole = pictures.build(folder, [chosen.drawing])
    x = y = GAP
    row, body = 0, ''
    for name, picture in drawn.items():
        if not name.startswith(chosen.only):
            continue
        w, h = picture.width, picture.height
        scale = min(1, 683 / w)                         # backgrounds at half their size
        w, h, cell = w * scale, h * scale, max(w * scale, 8 * len(name) + 60)
        if x + cell > WIDTH:
            x, y, row = GAP, y + row + TEXT + GAP, 0
        body += (f'<image href="{name}.png" x="{x}" y="{y}" width="{w}" height="{h}"/>'
                 f'<text x="{x}" y="{y + h + 14}">{name} {w / scale:.0f}x{h / scale:.0f}</text>')
        x, row = x + cell + GAP, max(row, h)
    height = y + row + TEXT + GAP
    drawing = os.path.join(folder, f'sheet-{os.getpid()}.svg')
    with open(drawing, 'w', encoding='utf-8') as f:
        f.write(f'<svg xmlns="http://www.w3.org/2000/svg" width="{WIDTH}" height="{height}" font-family="Lato" '
                f'font-size="13"><path fill="#cfe6b4" d="M0 0H{WIDTH}V{height}H0Z"/>{body}</svg>')
    sheet = chosen.sheet or f'build/{os.path.splitext(os.path.basename(chosen.drawing))[0]}-sheet.png'
    done = subprocess.run(['rsvg-convert', drawing, '-o', sheet])
    os.remove(drawing)
    print(sheet)
    sys.exit(done.returncode or not whole)
