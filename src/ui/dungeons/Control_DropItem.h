// Lists what a dungeon, a boss or a draw can bring: in sections that open and close, as a plain list, or as a text.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class ListItem_DropItem;
class ListItem_DropItemAccordion;
class Text;

// Where the items come from that a window lists: monsters or a draw.
enum class Control_DropItem_OpenType : int32_t { Drop = 0, Gacha = 1 };

class Control_DropItem : public UICon {
public:
    using UICon::Open;
    void Open(int iDropListID); // shows a section for each group in the drop list
    // These two show the text about the rewards of that dungeon.
    void OpenMunpaRaid(int iDungeonID);
    void OpenCooperate(int iDungeonID);
    void Open_GachaRateInfo(int id); // lists what the draws of that group can bring
    // Lists these items, and below them CostValue of that money, unless it is 0. each: how many of each item; 0: no
    // number is shown.
    void Open(const List<int>& items, enum_CostType costType = {}, int64_t CostValue = 0, int each = 0);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<::InfinitScroll> InfinitScroll;
    List<int> list_DropID, list_DropID_Count; // the items, and how many of each; 0: no number is shown
    enum_CostType _ecostType{};
    int64_t _i64CostValue = 0; // not 0: the list ends with a line for this amount of money

    Ref<SceneObject> _ItemListCon, _CooperateCon;
    // The first section is for materials; it is copied when more are needed.
    List<Ref<ListItem_DropItemAccordion>> _ItemGroupAccordions;
    Ref<Text> Text_Title, _Text_CooperateRewardTitle, _Text_CooperateRewardContent;

private:
    using Source = Control_DropItem_OpenType;
    void Begin(const Ref<SceneObject>& face, Source source); // opens the window with that face, which is still empty
    void AddItem(int item, int count);
    void ShowList();
    void ShowText(const std::string& title, const std::string& content);
};
