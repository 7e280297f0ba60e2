#pragma once

namespace Toolkit {

enum class DeviceKind { Tablet, Phone, LongPhone };

// What a screen is taken for. Parts of the app are laid out with bounds of their own, so some screens are
// several kinds at once: one of 1280x800 is a phone to the controls, and a tablet to all others.
namespace DeviceKindFor {

DeviceKind Controls();        // shelves, palettes, buttons, and the room that they leave to a picture
DeviceKind Menus();           // the menu of modes, and the mascot's visit
DeviceKind WorldsMenu();      // the room beside the characters' worlds
DeviceKind FirstQuestions();  // a menu's; one that can't be turned upright is a tablet
DeviceKind Statistics();      // by its size in the hand, too; never a long phone
DeviceKind ParentsArea();     // the statistics'; one that can't be turned upright is a tablet

}  // namespace DeviceKindFor
}  // namespace Toolkit
