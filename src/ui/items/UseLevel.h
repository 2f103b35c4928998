// Over the sign that an item can't be used: the level from which it can. Other reasons keep the bare sign.
#pragma once

#include "engine/Ref.h"

class Text;
class _TextData_ItemInfo_New;

void ShowUseLevel(const Ref<Text>& label, const _TextData_ItemInfo_New* item);
