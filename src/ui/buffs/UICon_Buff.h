// Lists everything that acts on the own character: buffs, lasting effects and debuffs. While it is open, it follows the
// game.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class BuffDetailUIContainer;
class IBuff_Base;
class ListItem_Buff;
class PC;
class RectTransform;
class Text;
enum class BuffUITab : int32_t;
enum class enum_AddEffectType : int32_t;

class UICon_Buff : public UICon {
public:
    void Open() override; // at the tab that was shown last
    void Close() override;
    void ClickMainTab(int tab); // a BuffUITab
    void ReSet();               // lists the same tab anew; what is being read stays open

    // --- A buff or debuff has come or gone
    void SetBuffListItem(const std::shared_ptr<IBuff_Base>& record);
    void SetBuffListItem(int sid); // of the own character
    void RemoveBuffListItem(int sid);

    void BuffDetialInfo(const ListItem_Buff& row); // it was pressed: marks it and tells what it does
    void Unselect();

    List<Ref<Text>> Text_MainTab;
    List<Ref<SceneObject>> Image_SelectedMainTab;
    Ref<ListItem_Buff> ListItem_Buff_; // from which rows are made
    Ref<RectTransform> RectTransform_Content, _SelectObject;
    Ref<SceneObject> __Obj_NoneList, _Hint; // the second while there are rows and none is read
    Ref<BuffDetailUIContainer> BuffDetailUIContainer_;
    Ref<ListItem_Buff> Listitem_Buff_Suho, Listitem_Buff_Transform; // the times of the divine beast and the transform
    Ref<ListItem_Buff> Listitem_Buff_CharAblilty;

    BuffUITab BuffUITab_{};

private:
    using Rows = Dictionary<int, Ref<ListItem_Buff>>;
    Ref<ListItem_Buff> RowOf(Rows& rows, int key);
    Ref<ListItem_Buff> InstatiateListItem_Buff();
    void ShowTimed(const Ref<ListItem_Buff>& row, const std::shared_ptr<IBuff_Base>& record);
    void ListWhatHelps(const Ref<PC>& own); // without a character only what lasts by itself
    void ListWhatHarms(const Ref<PC>& own);
    void ListItems(const List<int>& items);
    void ListLastingEffects();
    void AddEffectContentListItem(enum_AddEffectType type, const std::string& strIcon, const std::string& strName);
    void OnBuff_ListItemChange();

    // By their index; they are kept and used again.
    static constexpr int OfWanted = -1; // among the buffs: the penalty of a wanted player, which has no index
    Rows dicListItem_Buff, dicListItem_Passive, dicListitem_Content;
};
