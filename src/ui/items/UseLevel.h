// Signs on an item that the player can't use it.
#pragma once

#include "engine/SceneObject.h"
#include "game/News.h"

class Image;
class Text;
class _TextData_ItemInfo_New;

// Lets a class of icons follow the player's level, which may take the sign away. This reaches the icons that he sees;
// hidden ones check their sign when they are shown again.
template <typename Icon>
bool UseSignsFollowLevel() {
    return News::Hears(Refresh::Level, [] {
        for (const SceneObject* root : SceneObject::Roots())
            for (const Ref<Icon>& icon : root->GetComponentsInChildren<Icon>()) icon->CheckUseSign();
    });
}
// Whether an item gets the sign, in all windows: the player's level is too low, or what he owns only works in sieges.
bool HasUseSign(const _TextData_ItemInfo_New& item, bool isOwned);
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
