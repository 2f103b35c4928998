// The picture of a buff, alike in the bar, in the window and in its details.
#pragma once

#include "engine/Ref.h"

class IBuff_Base;
class Image;

// As it looks now. Who shows one draws it again while its time runs, so that it can tell how much is left.
void DrawBuffIcon(const Ref<Image>& icon, IBuff_Base& buff);
