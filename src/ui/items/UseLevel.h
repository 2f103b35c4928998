// Signs on an item that the player can't use it.
#pragma once

#include "engine/Ref.h"
#include "engine/Standard.h"

class ItemIcon_New;
class SceneObject;
class Text;
class _TextData_ItemInfo_New;

// Writes over the sign from which level the item can be used. If there is another reason, only the sign is shown.
void ShowUseLevel(const Ref<SceneObject>& box, const Ref<Text>& label, const _TextData_ItemInfo_New* item);
// The level from which the character drinks that potion automatically, in red. Empty if it does so already.
std::string WhyNotAutomatic(const _TextData_ItemInfo_New& item);
// Marks an item that is for other classes. Icons ask this themselves, see ItemIcon_New::SetOffered. The older ones have
// a mark of their own, for equipment only (ItemIcon::IsForOthers).
void ShowOtherClass(const ItemIcon_New& icon);
