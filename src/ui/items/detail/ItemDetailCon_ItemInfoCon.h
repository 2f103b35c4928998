// The part of an item's details that describes the item. Each line has a name on the left and a value on the right. The
// kind of the item decides which lines are filled; a line without a value is hidden.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "game/texts/StatFuntion.h"

class Button;
class EmblemIcon;
class EmblemSlotIcon;
class ItemDetailCon_Base;
class ItemIcon_New;
class ItemLiveData_New;
class RectTransform;
class Text;
class _TextData_ItemInfo_New;

class ItemDetailCon_ItemInfoCon : public Component {
public:
    void Open();
    void Close();
    void SetText(const Ref<ItemIcon_New>& itemIcon); // fills all lines for the item that the icon shows
    void ClickSeller();                              // leads the player to the NPC who sells the item

    // --- Lines with facts about the shown item, each with its own labels
    void SetText_item_Explain();
    void SetText_ItemJob();
    void SetText_iItem_GetType();
    void SetText_Price();
    void SetText_iItem_GetWeight();
    void SetText_ItemQtx(int Qtx);
    void SetText_iItem_CoolTime();
    void SetText_DetailType();
    void SetText_NeedLevel_Regist();
    void SetText_NeedLevel_Use();
    void SetText_iItem_Durability();
    void SetText_RemainTime();
    void SetText_Quelity(const ItemLiveData_New& livedata);

    // --- Effects on the character who wears it (ItemDetailCon_ItemInfoCon_Effects.cpp)
    void SetText_iItem_EffectExplain_New(int Up_Or_Count); // for an item that nobody owns
    void SetText_iItem_EffectExplain_New(const ItemLiveData_New& livedata);
    // How often the item was reforged, and the stats that this has given.
    void SetText_Reforge(const ItemLiveData_New& livedata);
    void SetText_UniqueEffect(const ItemLiveData_New& livedata);
    void SetText_EnchantAdd_PreSaw();

    List<Ref<EmblemIcon>> emblemIcons;
    Ref<::EmblemSlotIcon> EmblemSlotIcon;
    Ref<ItemDetailCon_Base> _ItemDetailCon_Base;
    Ref<ItemIcon_New> itemIcon;
    List<Ref<SceneObject>> Lst_Lines; // the lines between groups; the first one belongs to the effects
    Ref<RectTransform> Content;
    List<Ref<Text>> List_AllText; // the values; a line is hidden if its value is hidden

    Ref<Button> Button_Seller;
    Ref<SceneObject> Icon_Price; // what shops pay in; hidden if they don't buy the item
    using Label = Ref<Text>;     // null if the layout doesn't have it
    Label Text_Job_Value, Text_Job, Text_DetailType_Value, Text_DetailType, Text_NeedLevel_Regist_Value,
        Text_NeedLevel_Regist, Text_NeedLevel_Using_Value, Text_NeedLevel_Using, Text_CoolTime, Text_CoolTime_Value,
        Text_Durability_Value, Text_Durability, Text_Explain_Value, Text_Explain, Text_Effect_CashItemValue,
        Text_Effect_CashItem, Text_Effect_Value, Text_Effect, Text_UniqueEffect_Value, Text_UniqueEffect,
        Text_GainType_Value, Text_GainType, Text_QTX_Value, Text_QTX, Text_Weight_Value, Text_Weight, Text_Price_Value,
        Text_Price, Text_RemainTime, Text_RemainTime_Value, Text_Quelity, Text_Quelity_Value, Text_Reforge_Key,
        Text_Reforge_Value, Text_ReforgeStat_Key, Text_ReforgeStat_Value;

    ItemDetailCon_ItemInfoCon() : Component(Steps::None) {}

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
    void SetText_iItem_EffectExplain_After(bool IsAmI_EquipThisItem, const StatFuntion::Stats& stats);
    void HideEmptyLines();
    const _TextData_ItemInfo_New& Row() const; // the table's row of the shown item
    int ShownCount() const;

    RunningRoutine remainTimeCoroutine;
};
