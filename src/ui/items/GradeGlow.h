// The glow behind pictures of good things, in the colour of their grade. Plain ones have none.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class Image;
class _TextData_ItemInfo_New;

void ShowGradeGlow(const Ref<Image>& glow, int grade);
bool IsPrecious(const _TextData_ItemInfo_New& item); // it shines when it is put on or worked on
// The ground of a place that holds nothing is darker than that of plain things.
constexpr Color EmptyPlace{0.29f, 0.25f, 0.23f, 1};
