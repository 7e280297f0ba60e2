"""sleeping.py WATCHED_APP: the graphics driver forgets all pictures while the machine sleeps."""
import sys

from desktop import PATIENCE, Desktop, until


def shows(scene):
    return lambda: desktop.sight()["scene"] == scene


with Desktop() as desktop:
    desktop.open("960x540")
    desktop.environment["FIRST_SCENE"] = "ColoringMenu"
    app = desktop.start(sys.argv[1])
    desktop.click("Cat")
    desktop.paint()
    until("the drawing on the disk", lambda: desktop.saved("texture_0.png"))
    good = desktop.saved("texture_0.png").read_bytes()
    desktop.paint()
    (desktop.home / "sleep").touch()
    until("a new start", shows("ColoringMenu"))
    until("the picture again", shows("Game"))
    assert desktop.saved("texture_0.png").read_bytes() == good
    desktop.run("wmctrl", "-ic", desktop.window())
    assert app.wait(PATIENCE) == 0
