// How a script of the Driver finds things on the screen by its words.
#pragma once

#include "engine/Driver.h"

class Text;

// Reads a point such as "640,360" of a screen of 1280 by 720, and converts it to the screen's real size. Nothing for
// other words.
std::optional<Vector2> ReadPoint(const std::string& word);
// The label that shows the text; the topmost visible one if there are several. Null when no label shows it.
Ref<Text> FindLabel(const std::string& text);
// All texts on the screen, which help to find out why a script has failed.
std::string TextsInView();

// The object that a phrase names, such as "Btn_Plus of Slot#3" or "right of Slider_Sound".
Ref<SceneObject> FindElement(const std::string& phrase);
// Scrolls lists until the element can be seen, as a player would. True when something was scrolled.
bool BringIntoView(const std::string& word);
// Where a drag ends: a short way up, down, left or right, or at another element.
std::optional<Vector2> EndOfDrag(Vector2 from, const std::string& word);

constexpr const char Of[] = " of "; // stands between the name of a thing and that of its owner
