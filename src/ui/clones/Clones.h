// Helpers for the windows that show the player's clones.
#pragma once

#include "engine/Ref.h"

class Image;
class Text;
struct CloneInfo;

namespace Clones {
std::shared_ptr<CloneInfo> At(int slot); // slot: from 0; null if the player doesn't have that clone
// What all windows call the clone: the name that the player has typed, or "분신 3" for one that he doesn't have yet.
std::string NameText(int slot);
// The server time at which the clone's present state ends: its stay in the field, or its rest before the next summons.
uint32_t EndsAt(const CloneInfo& clone);
bool IsHunting(const CloneInfo& clone);
bool Rests(const CloneInfo& clone); // the clone was called back lately and can't be summoned yet
// Shows the icon of a CloneRole and writes its name, where there is a label; other numbers change nothing.
void ShowRole(int role, const Ref<Image>& picture, const Ref<Text>& name = nullptr);
void ShowLife(const CloneInfo& clone, const Ref<Text>& label, const Ref<Image>& bar);
void ShowEnergy(const CloneInfo& clone, const Ref<Text>& label, const Ref<Image>& bar);
} // namespace Clones
