// The icon of a buff. It looks the same in the bar, in the window, in the details, beside the members of the party and
// in the windows of clans.
#pragma once

#include "engine/Ref.h"

class IBuff_Base;
class Image;
struct BuffPicture;

void DrawBuffIcon(const Ref<Image>& icon, IBuff_Base& buff);
void DrawBuffIcon(const Ref<Image>& icon, const BuffPicture& picture);
