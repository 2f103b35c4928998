// The icon of a buff. It looks the same in the bar, in the window and in the details.
#pragma once

#include "engine/Ref.h"

class IBuff_Base;
class Image;

// Draws the present state of the buff. The caller must repeat this while the buff runs, since the icon shows the time
// that is left.
void DrawBuffIcon(const Ref<Image>& icon, IBuff_Base& buff);
