// A place to which the player can be led, as all lists and maps show it: with its picture and its name.
#pragma once

#include "engine/Ref.h"

class Image;
class Text;
class _TextData_WarpInfo;

void ShowWarpPlace(const _TextData_WarpInfo& warp, const Ref<Image>& picture, const Ref<Text>& name);
