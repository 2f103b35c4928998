// Buttons that show whether they can be pressed at the moment: lit and taking touches, or dark and taking none.
#pragma once

#include "engine/Ref.h"

#include <string>

class Button;
class Control;
class Image;
class SceneObject;

void SetUsable(const Ref<Image>& button, bool isUsable, const char* lit = "UI_Btn2");
// Only the look: pressed, such a button can still say why it does nothing.
void SetLit(const Ref<Image>& button, bool isLit, const char* lit = "UI_Btn2");
void SetUsable(const Ref<Button>& button, bool isUsable);
// What a press tells while the button takes no touches. For those with several reasons: others have it in their layout.
void SetWhyDead(const Ref<Image>& button, const std::string& why);
// Usable without a reason against it; else a press tells the reason. `why` is the key of its text, or null.
void SetUsableUnless(const Ref<Image>& button, const char* why, const char* lit = "UI_Btn2");
// The ways to the pages before and after this one, from 1: dark without such a page.
void ShowPageWays(const Ref<Button>& before, const Ref<Button>& next, int page, int last);
// The picture and the words of a button that does nothing now.
void SetPale(const Ref<Image>& button, bool isPale);
// Only the words that lie there and belong to the same control.
void SetWordsPale(const SceneObject& place, const Ref<Control>& own, bool isPale);
