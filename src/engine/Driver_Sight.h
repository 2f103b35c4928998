// How a script of the Driver sees the screen: what its words name there.
#pragma once

#include "engine/Driver.h"

class Text;

// "640,360" on a screen of 1280 by 720, whatever its size is; none for other words.
std::optional<Vector2> ReadPoint(const std::string& word);
// The topmost label that holds the text; none when nobody can read it.
Ref<Text> FindLabel(const std::string& text);
// All that can be read, for whoever wonders why a script has failed.
std::string TextsInView();

// What "Btn_Plus of Slot#3" or "right of Slider_Sound" names.
Ref<SceneObject> FindElement(const std::string& phrase);
// Lists are moved until they show it, as a player would do it. True when one had to.
bool BringIntoView(const std::string& word);
// Some way up, down, left or right, or to something.
std::optional<Vector2> EndOfDrag(Vector2 from, const std::string& word);

constexpr const char Of[] = " of "; // joins a thing with what it belongs to
