// Signs on an item that the player can't use it.
#pragma once

#include "engine/Ref.h"
#include "engine/Standard.h"

class Image;
class SceneObject;
class Text;
class _TextData_ItemInfo_New;

// Writes over the sign from which level the item can be used. If there is another reason, only the sign is shown.
void ShowUseLevel(const Ref<SceneObject>& box, const Ref<Text>& label, const _TextData_ItemInfo_New* item);
// The level from which the character drinks that potion automatically, in red. Empty if it does so already.
std::string WhyNotAutomatic(const _TextData_ItemInfo_New& item);
// What an icon shows: an item that the player owns, one that he could get, or one that is only named, such as a reward
// or what a collection takes.
enum class ShownItem { Own, Offered, Named };
// Marks an item that is for other classes. All icons call this; the mark looks as `look=otherclass` says. Named items
// have none, since it would look as if the player couldn't get them.
void ShowOtherClass(const Ref<Image>& mark, const _TextData_ItemInfo_New* item, ShownItem shown);
