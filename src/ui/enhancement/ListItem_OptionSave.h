// An option of an item whose options are exchanged, and whether it is to stay.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/items/RankEffects.h"

class ItemLiveData_New;
class Text;
class _TextData_ItemCreationInfo;

class ListItem_OptionSave : public ListItem {
public:
    void SetOption(const _TextData_ItemCreationInfo* option); // null for none
    // All special options of an item; lines without one are hidden.
    static void ShowOptions(const List<Ref<ListItem_OptionSave>>& lines, const std::shared_ptr<ItemLiveData_New>& item);
    void Check_On_Off(bool bOnOff); // its lock

    Ref<Text> _Text_Option, _Text_Value;
    Ref<SceneObject> _ChekcCon, _Image_Lock, _Image_UnLock; // the first holds both locks
    Ref<SceneObject> _OptionChangeEff;                      // it has just been drawn

private:
    RankEffects effects;
};
