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
    void SetText_ItemJob();          // the classes that can use it
    void SetText_iItem_GetType();    // where the player gets it, with a button that leads to the seller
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

    // --- Effects on the character who wears it (ItemDetailCon_ItemInfoCon_Effects.cpp)
    // For an item that nobody owns. Up_Or_Count: the enhancement of equipment, 0 for other items.
    void SetText_iItem_EffectExplain_New(int Up_Or_Count);
    void SetText_iItem_EffectExplain_New(const ItemLiveData_New& livedata);
    // How often the item was reforged, and the stats that this has given.
    void SetText_Reforge(const ItemLiveData_New& livedata);
    void SetText_UniqueEffect(const ItemLiveData_New& livedata);
    void SetText_EnchantAdd_PreSaw(); // what the enhancements add, those to come in grey

    List<Ref<EmblemIcon>> emblemIcons;
    Ref<::EmblemSlotIcon> EmblemSlotIcon;
    Ref<ItemDetailCon_Base> _ItemDetailCon_Base;
    Ref<ItemIcon_New> itemIcon;
    List<Ref<SceneObject>> Lst_Lines; // the lines between groups; the first one belongs to the effects
    Ref<RectTransform> Content;       // holds the lines, which may be rows or columns
    List<Ref<Text>> List_AllText;     // all that stands in them

    Ref<Button> Button_Seller;
    Ref<SceneObject> Icon_Price; // what shops pay in; hidden if they don't buy the item
    using Label = Ref<Text>;     // null if the layout doesn't have it
    // By line: its value and its name. Those of "Effect_CashItem" are for what enhancements add.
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
    // Writes the stats. IsAmI_EquipThisItem: the player wears this item, so there is nothing to compare.
    void SetText_iItem_EffectExplain_After(bool IsAmI_EquipThisItem, const StatFuntion::Stats& stats);
    // Writes a line's name and value. The line is hidden if the value is empty or isn't wanted.
    void Fill(const Label& name, const char* term, const Label& value, const std::string& text, bool isWanted = true);
    // Shows or hides all that stands in one line with that part, so that no gap is left.
    void ShowLine(Ref<SceneObject> part, bool on) const;
    const _TextData_ItemInfo_New& Row() const; // the table's row of the shown item
    int ShownCount() const;                    // how many of a stack there are

    RunningRoutine remainTimeCoroutine;
};
