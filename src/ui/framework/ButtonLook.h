// Functions that show whether a button can be pressed at the moment: lit if it can, dark if it can't.
//
// SetUsable is the usual one. A button that is switched off by its own SetInteractable is pale, but keeps its picture:
// SetLit changes that, before or after it.
#pragma once

#include "engine/Ref.h"

#include <string>

class Button;
class Image;

void SetUsable(const Ref<Image>& button, bool isUsable, const char* lit = "UI_Btn2");
// Changes only the look: the button can still be pressed, for example to say why it does nothing.
void SetLit(const Ref<Image>& button, bool isLit, const char* lit = "UI_Btn2");
void SetUsable(const Ref<Button>& button, bool isUsable);
// Sets the text that a press shows while the button can't be used. Needed only if the reason can change; otherwise the
// layout has the text.
void SetWhyDead(const Ref<Image>& button, const std::string& why);
// Makes the button usable if `why` is null. Otherwise it is dark, and a press shows the text with the key `why`.
void SetUsableUnless(const Ref<Image>& button, const char* why, const char* lit = "UI_Btn2");
// Darkens the buttons for the previous and the next page if there is no such page. Pages count from 1.
void ShowPageWays(const Ref<Button>& before, const Ref<Button>& next, int page, int last);
// Makes the picture and the texts of a button pale, as it does nothing now.
void SetPale(const Ref<Image>& button, bool isPale);
