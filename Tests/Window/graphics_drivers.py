"""graphics_drivers.py WATCHED_APP: on computers whose graphics drivers lack features, fail, or are missing."""
import pathlib
import subprocess
import sys

from desktop import PATIENCE, TITLE, Desktop, until

FAILING = pathlib.Path(sys.argv[1]).with_name("FailingDriver.so").resolve(strict=True)


def a_child_paints(*display_options, **driver):
    with Desktop() as desktop:
        desktop.display_options = display_options
        app = desktop.open_picture(sys.argv[1], **driver)
        until("the drawing on the disk", lambda: desktop.saved("texture_0.png"))
        desktop.run("wmctrl", "-ic", desktop.window())
        assert app.wait(PATIENCE) == 0


def a_window_says_what_is_missing(**driver):
    with Desktop() as desktop:
        desktop.open("960x540")
        desktop.environment |= driver
        app = desktop.start(sys.argv[1], stderr=subprocess.PIPE, text=True)
        message = next(line for line in app.stderr if "can't go on" in line)
        assert "OpenGL ES 3.0 is missing" in message, message
        until("the message", desktop.window)
        until("its end", lambda: desktop.run("wmctrl", "-c", TITLE) or app.poll())


a_child_paints(MESA_GLES_VERSION_OVERRIDE="3.0")
a_child_paints(LD_PRELOAD=str(FAILING))
a_child_paints("-extension", "GLX")
a_window_says_what_is_missing(MESA_GLES_VERSION_OVERRIDE="2.0")
