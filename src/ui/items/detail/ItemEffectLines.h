// Lines that tell what an item does: its explanation, the classes that can use it, and its effects on the character who
// wears it. Each line has a name and a value; a line without a value is hidden.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "game/texts/StatFuntion.h"

class ItemIcon_New;
class ItemLiveData_New;
class RectTransform;
class Text;
class _TextData_ItemInfo_New;

class ItemEffectLines : public Component {
public:
    // Each fills its line for the item that itemIcon shows.
    void SetText_item_Explain();
    void SetText_ItemJob(); // the classes that can use it
    // Its stats, compared with those of the item that is worn now. For an item that nobody owns. Up_Or_Count: the
    // enhancement of equipment, 0 for other items.
    void SetText_iItem_EffectExplain_New(int Up_Or_Count);
    void SetText_iItem_EffectExplain_New(const ItemLiveData_New& livedata);
    void SetText_UniqueEffect(const ItemLiveData_New& livedata);
    void SetText_EnchantAdd_PreSaw(); // what the enhancements add, those to come in grey

    Ref<ItemIcon_New> itemIcon;
    List<Ref<SceneObject>> Lst_Lines; // the lines between groups; the first one belongs to the effects
    Ref<RectTransform> Content;       // holds the lines, which may be rows or columns
    using Label = Ref<Text>;          // null if the layout doesn't have it
    // By line: its value and its name. Those of "Effect_CashItem" are for what enhancements add.
    Label Text_Explain_Value, Text_Explain, Text_Job_Value, Text_Job, Text_Effect_Value, Text_Effect,
        Text_UniqueEffect_Value, Text_UniqueEffect, Text_Effect_CashItemValue, Text_Effect_CashItem;

    ItemEffectLines() : Component(Steps::None) {}

protected:
    void Created() override;
    static void SpaceLines(const Label& text); // gives the lines of a long text the distance that the rows around have
    // Writes a line's name and value. The line is hidden if the value is empty or isn't wanted.
    void Fill(const Label& name, const char* term, const Label& value, const std::string& text, bool isWanted = true);
    // Shows or hides all that stands in one line with that part, so that no gap is left.
    void ShowLine(Ref<SceneObject> part, bool on) const;
    const _TextData_ItemInfo_New& Row() const; // the table's row of the shown item

private:
    // Writes the stats. IsAmI_EquipThisItem: the player wears this item, so there is nothing to compare.
    void SetText_iItem_EffectExplain_After(bool IsAmI_EquipThisItem, const StatFuntion::Stats& stats);
};
