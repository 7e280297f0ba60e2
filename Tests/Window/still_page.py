"""still_page.py WATCHED_APP: a page on which nothing moves is shown again only when its window may have lost it."""
import subprocess
import sys

from desktop import Desktop, until

SOME = 30  # frames


def is_still(desktop):
    start = desktop.sight()
    now = until("some frames", lambda: (sight := desktop.sight())["frames"] >= start["frames"] + SOME and sight)
    return now["shown"] == start["shown"]


def is_shown_after(desktop, event):
    until("a still page", lambda: is_still(desktop))
    shown = desktop.sight()["shown"]
    event()
    # More than once: some drivers show the first one in the window's old size.
    until("the page again", lambda: desktop.sight()["shown"] > shown + 1)


with Desktop() as desktop:
    desktop.open_picture(sys.argv[1])
    other = desktop.start("xev", "-name", "Other", "-geometry", "400x300+300+100", stdout=subprocess.DEVNULL)
    until("another window over it", lambda: desktop.is_in_front("Other"))
    is_shown_after(desktop, other.terminate)
    desktop.run("xdotool", "windowminimize", desktop.window())
    until("the window minimised", lambda: not desktop.sight()["isSeen"])
    is_shown_after(desktop, lambda: desktop.run("wmctrl", "-ia", desktop.window()))
