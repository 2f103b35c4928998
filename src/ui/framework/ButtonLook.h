// Functions that show whether a button can be pressed at the moment: lit if it can, dark if it can't.
//
// A lit button has the picture that its layout gives it, such as a red one where something is destroyed. Only a button
// that comes to do something else names another one, by `lit`.
//
// A layout may leave out any of the buttons: the functions then do nothing.
//
// SetUsable is the usual one. A button that is switched off by its own SetInteractable is pale, but keeps its picture:
// SetLit changes that, before or after it.
#pragma once

#include "engine/Ref.h"

#include <string>

class Button;
class Image;

namespace ButtonPicture {
inline constexpr const char *Plain = "UI_Btn1", *Golden = "UI_Btn2", *Red = "UI_Btn3";
// The older windows have pictures of their own. Lit is golden, too, for what is switched on or can begin. Dark: the
// button can't be used, or isn't the chosen one.
inline constexpr const char *OlderPlain = "Button_05", *OlderGolden = "Button_00", *OlderLit = "Button_01",
                            *OlderRed = "Button_02", *OlderDark = "Button_04";
} // namespace ButtonPicture

void SetUsable(const Ref<Image>& button, bool isUsable, const char* lit = nullptr);
// Changes only the look: the button can still be pressed, for example to say why it does nothing.
void SetLit(const Ref<Image>& button, bool isLit, const char* lit = nullptr);
void SetUsable(const Ref<Button>& button, bool isUsable);
// Sets the text that a press shows while the button can't be used. Needed only if the reason can change; otherwise the
// layout has the text.
void SetWhyDead(const Ref<Image>& button, const std::string& why);
// Makes the button usable if `why` is null. Otherwise it is dark, and a press shows the text with the key `why`.
void SetUsableUnless(const Ref<Image>& button, const char* why);
// The same with the text itself; empty makes the button usable.
void SetUsableUnlessText(const Ref<Image>& button, const std::string& why);
// Of several buttons for a choice only the chosen one is golden, and a switch only while it is on, whatever picture the
// layout gives them. The others aren't pale, since they can be pressed.
void SetChosen(const Ref<Image>& button, bool isChosen);
// For a button whose picture says more than that, such as a red one for what is closed: it is pale while it can't be
// used, but never dark.
void SetPicture(const Ref<Image>& button, const char* picture, bool isUsable);
// Darkens the buttons for the previous and the next page if there is no such page. Pages count from 1.
void ShowPageWays(const Ref<Button>& before, const Ref<Button>& next, int page, int last);
// Makes the picture and the texts of a button pale, as it does nothing now.
void SetPale(const Ref<Image>& button, bool isPale);
// For other pictures: grey stands for what isn't there now, such as a boss that has fallen, or a step that isn't
// reached.
void SetGrey(const Ref<Image>& picture, bool isGrey);
