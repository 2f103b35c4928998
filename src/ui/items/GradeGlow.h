// The glow behind the pictures of rare gems, emblems and tablets, in the colour of their rank. Ordinary ones have none.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class Image;
class _TextData_ItemInfo_New;

void ShowGradeGlow(const Ref<Image>& glow, int grade);
// True for items that get an extra effect when they are put on or improved.
bool IsPrecious(const _TextData_ItemInfo_New& item);
// The background of an empty place is darker than that of ordinary items.
constexpr Color EmptyPlace{0.29f, 0.25f, 0.23f, 1};
