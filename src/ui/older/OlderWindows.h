// What the older windows do alike.
#pragma once

#include "engine/Ref.h"

class ConfirmManager;
class Image;
class SceneObject;

ConfirmManager& OlderDialog();                  // shown, for a new question
void LendTopBar(const Ref<SceneObject>& title); // the bar with the money; none gives it back
void SetOlderButton(const Ref<Image>& button, bool isUsable, const char* lit = "Button_00");
// Lays the frame of a selection over a row; without one it waits hidden at home.
void MoveMark(const Ref<SceneObject>& mark, const Ref<SceneObject>& row, const Ref<SceneObject>& home);
