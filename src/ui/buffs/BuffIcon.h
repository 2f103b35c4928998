// The icon of a buff. It looks the same in the bar, in the window and in the details.
#pragma once

#include "engine/Ref.h"

class IBuff_Base;
class Image;

void DrawBuffIcon(const Ref<Image>& icon, IBuff_Base& buff);
