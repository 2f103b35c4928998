// The picture of a skill in lists and windows. Where an item's cell shows a skill, ItemIcon_New::SetSkill draws it.
#pragma once

#include "engine/Ref.h"

class Image;

void ShowSkillPicture(const Ref<Image>& picture, int skill); // does nothing for an unknown skill
