// The buff window: a list of all effects on the player's character, in tabs for buffs, lasting effects, items and
// debuffs. While it is open, it updates itself.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class BuffDetailUIContainer;
class IBuff_Base;
class ListItem_Buff;
class PC;
class RectTransform;
class Text;
enum class enum_AddEffectType : int32_t;

// The tabs of the window of buffs, UICon_Buff.
enum class BuffUITab : int32_t { Buff = 0, AdditionalEffect = 1, ShortenedPart = 2, Debuff = 3 };

class UICon_Buff : public UICon {
public:
    void Open() override; // opens with the last tab
    void Close() override;
    void ClickMainTab(int tab); // a BuffUITab
    void ReSet();               // refills the present tab; the details stay open

    void RemoveBuffListItem(int sid);  // a buff or state of the player's character ends
    void RemoveItemListItem(int item); // the effect of an item ends

    void BuffDetialInfo(const ListItem_Buff& row); // the row was pressed: puts a frame around it and shows its details
    void Unselect();

    List<Ref<Text>> Text_MainTab;
    List<Ref<SceneObject>> Image_SelectedMainTab;
    Ref<ListItem_Buff> ListItem_Buff_; // the template for new rows
    Ref<RectTransform> RectTransform_Content, _SelectObject;
    Ref<SceneObject> __Obj_NoneList, _Hint; // _Hint is shown if there are rows, but none is selected
    Ref<BuffDetailUIContainer> BuffDetailUIContainer_;
    // Rows for the remaining time of the guardian and of the transform.
    Ref<ListItem_Buff> Listitem_Buff_Suho, Listitem_Buff_Transform;
    Ref<ListItem_Buff> Listitem_Buff_CharAblilty;

    BuffUITab BuffUITab_{};

private:
    using Rows = Dictionary<int, Ref<ListItem_Buff>>;
    Ref<ListItem_Buff> RowOf(Rows& rows, int key);
    Ref<ListItem_Buff> InstatiateListItem_Buff();
    void SetBuffListItem(const std::shared_ptr<IBuff_Base>& record);
    void ShowTimed(const Ref<ListItem_Buff>& row, const std::shared_ptr<IBuff_Base>& record);
    // own: null if no character is on the map; then only effects are listed that don't need one
    void ListWhatHelps(const Ref<PC>& own);
    void ListWhatHarms(const Ref<PC>& own);
    void ListItems(const List<int>& items);
    void ListLastingEffects();
    void AddEffectContentListItem(enum_AddEffectType type, const std::string& strIcon, const std::string& strName);
    void OnBuff_ListItemChange();

    // The rows by the number of their effect; no state has the number of a buff. Unused rows are hidden and used again.
    static constexpr int OfWanted = -1; // the key for the penalty of a wanted player, which has no number
    Rows dicListItem_Buff, itemRows, dicListItem_Passive, dicListitem_Content;
};
