// The picture of a skill, in all windows, in quick slots and beside buffs. What each of them shall show, such as a
// round frame around passive skills, belongs here.
#pragma once

#include "engine/Ref.h"

class Image;

void ShowSkillPicture(const Ref<Image>& picture, int skill); // does nothing for an unknown skill
