// The icon of a buff. It looks the same in the bar, in the window, in the details, beside the members of the party and
// in the windows of clans. Whatever is on somebody comes with its whole record, which also knows whether it harms; a
// clan's techniques and buffs are only pictures.
#pragma once

#include "engine/Ref.h"

class Image;
class ShownEffect;
struct BuffPicture;

void DrawBuffIcon(const Ref<Image>& icon, ShownEffect& effect);
void DrawBuffIcon(const Ref<Image>& icon, const BuffPicture& picture);
