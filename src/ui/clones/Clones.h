// What the windows of clones show in the same way.
#pragma once

#include "engine/Ref.h"

class Image;
class Text;
struct CloneInfo;

namespace Clones {
std::shared_ptr<CloneInfo> At(int slot);
// When its present time ends: that of its summons, or that after which it can be called again.
uint32_t EndsAt(const CloneInfo& clone);
bool IsHunting(const CloneInfo& clone);
bool Rests(const CloneInfo& clone); // can't be called yet
// How a CloneRole looks; none for what isn't one. A new role is a row there.
struct RoleLook {
    const char *Icon, *Name;
};
const RoleLook* LookOf(int role);
void ShowLife(const CloneInfo& clone, const Ref<Text>& label, const Ref<Image>& bar);
} // namespace Clones
