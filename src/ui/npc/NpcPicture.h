// The picture of a monster, or of somebody in the village, in all windows.
#pragma once

#include "engine/Ref.h"
#include "engine/Standard.h"

class Image;
enum class AtlasType : int32_t;

// own: the picture that the table of the window gives him there; "0" for none. Nothing changes for somebody unknown.
void ShowNpcPicture(const Ref<Image>& picture, int npc, AtlasType atlas, const std::string& own = "0");
