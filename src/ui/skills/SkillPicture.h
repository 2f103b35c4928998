// The picture of a skill, in all lists, windows, quick slots and other cells.
#pragma once

#include "engine/Ref.h"

class Image;
class _TextData_SKillInfo_New;

void ShowSkillPicture(const Ref<Image>& picture, int skill); // at its first level; does nothing for an unknown skill
void ShowSkillPicture(const Ref<Image>& picture, const _TextData_SKillInfo_New& skill);
