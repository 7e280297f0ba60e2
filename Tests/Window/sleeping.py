"""sleeping.py WATCHED_APP: the graphics driver forgets all pictures while the machine sleeps."""
import sys

from desktop import PATIENCE, Desktop, until


def shows(scene):
    return lambda: desktop.sight()["scene"] == scene


with Desktop() as desktop:
    app = desktop.open_picture(sys.argv[1])
    until("the drawing on the disk", lambda: desktop.saved("texture_0.png"))
    good = desktop.saved("texture_0.png").read_bytes()
    desktop.paint()
    (desktop.home / "sleep").touch()
    until("a new start", shows("ColoringMenu"))
    until("the picture again", shows("Game"))
    assert desktop.saved("texture_0.png").read_bytes() == good
    desktop.run("wmctrl", "-ic", desktop.window())
    assert app.wait(PATIENCE) == 0
