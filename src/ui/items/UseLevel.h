// The signs that an item can't be used.
#pragma once

#include "engine/Ref.h"
#include "engine/Standard.h"

class ItemIcon_New;
class SceneObject;
class Text;
class _TextData_ItemInfo_New;

// Over the sign: the level from which it can. Other reasons keep the bare sign.
void ShowUseLevel(const Ref<SceneObject>& box, const Ref<Text>& label, const _TextData_ItemInfo_New* item);
// From which level a potion can be drunk automatically, in red; empty when it can.
std::string WhyNotAutomatic(const _TextData_ItemInfo_New& item);
// On goods, which aren't owned yet: they are for other classes.
void ShowOtherClass(const ItemIcon_New& goods);
