// An option of an item in a panel for exchanging options, with a lock that keeps the option.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/items/RankEffects.h"

class ItemLiveData_New;
class Text;
class _TextData_ItemCreationInfo;

class ListItem_OptionSave : public ListItem {
public:
    void SetOption(const _TextData_ItemCreationInfo* option); // null for a line without an option
    // All special options of an item; lines without one are hidden.
    static void ShowOptions(const List<Ref<ListItem_OptionSave>>& lines, const std::shared_ptr<ItemLiveData_New>& item);
    void Check_On_Off(bool bOnOff); // closes or opens the option's lock

    Ref<Text> _Text_Option, _Text_Value;
    Ref<SceneObject> _ChekcCon, _Image_Lock, _Image_UnLock; // _ChekcCon contains both pictures of the lock
    Ref<SceneObject> _OptionChangeEff;                      // shown when the option has just been drawn

private:
    RankEffects effects;
};
