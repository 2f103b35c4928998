// The glow behind pictures of good things, in the colour of their grade. Plain ones have none.
#pragma once

#include "engine/Ref.h"

class Image;

void ShowGradeGlow(const Ref<Image>& glow, int grade);
