// The part of an item's details that describes the item. Each line has a name on the left and a value on the right. The
// kind of the item decides which lines are filled; a line without a value is hidden.
#pragma once

#include "ui/items/detail/ItemEffectLines.h"

class EmblemIcon;
class EmblemSlotIcon;
class ItemDetailCon_Base;

class ItemDetailCon_ItemInfoCon : public ItemEffectLines {
public:
    void Open();
    void Close();
    void SetText(const Ref<ItemIcon_New>& itemIcon); // fills all lines for the item that the icon shows

    // --- Lines with facts about the shown item, each with its own labels, beside those of ItemEffectLines. What the
    // details of older windows say, too, is a line of _TextData_ItemInfo_New::GetExplain instead.
    void SetText_iItem_GetType();    // where the player gets it
    void SetText_Price();            // what shops pay for it
    void SetText_iItem_GetWeight();  // the weight of one, and that of all
    void SetText_ItemQtx(int Qtx);   // how many there are
    void SetText_iItem_CoolTime();   // seconds until the next one can be used
    void SetText_DetailType();       // its kind, such as "sword"
    void SetText_NeedLevel_Regist(); // the level from which a potion can be put on its button
    void SetText_NeedLevel_Use();
    void SetText_iItem_Durability();
    void SetText_RemainTime(); // how long it still exists, if it expires
    void SetText_Quelity(const ItemLiveData_New& livedata);
    // How often the item was reforged, and the stats that this has given.
    void SetText_Reforge(const ItemLiveData_New& livedata);

    List<Ref<EmblemIcon>> emblemIcons;
    Ref<::EmblemSlotIcon> EmblemSlotIcon;
    Ref<ItemDetailCon_Base> _ItemDetailCon_Base;
    List<Ref<Text>> List_AllText; // all that stands in the lines

    Ref<SceneObject> Icon_Price; // what shops pay in; hidden if they don't buy the item
    // By line: its value and its name.
    Label Text_DetailType_Value, Text_DetailType, Text_NeedLevel_Regist_Value, Text_NeedLevel_Regist,
        Text_NeedLevel_Using_Value, Text_NeedLevel_Using, Text_CoolTime, Text_CoolTime_Value, Text_Durability_Value,
        Text_Durability, Text_GainType_Value, Text_GainType, Text_QTX_Value, Text_QTX, Text_Weight_Value, Text_Weight,
        Text_Price_Value, Text_Price, Text_RemainTime, Text_RemainTime_Value, Text_Quelity, Text_Quelity_Value,
        Text_Reforge_Key, Text_Reforge_Value, Text_ReforgeStat_Key, Text_ReforgeStat_Value;

protected:
    void Created() override;
    void Disabled() override;

private:
    void SetText_Eqauip();
    void SetText_UseItem();
    void SetText_EtcItem();
    void SetText_Common();
    void Set_EmblemEffect(const ItemLiveData_New& livedata);
    void StartRemainTime();
    Routine UpdateRemainTime();
    int ShownCount() const; // how many of a stack there are

    RunningRoutine remainTimeCoroutine;
};
