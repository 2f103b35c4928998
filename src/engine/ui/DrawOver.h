// Gives a canvas a place between a cover and whatever lies over that.
#pragma once

#include "engine/Ref.h"

class Canvas;
class SceneObject;

// Draws the canvas right over the cover and everything in that, for as long as both are shown. False if the canvas is
// in front of the cover anyway: then it stays in its place.
bool DrawOver(const Ref<Canvas>& canvas, const Ref<SceneObject>& cover);
