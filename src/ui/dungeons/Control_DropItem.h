// What a dungeon, a boss or a draw can bring: sections that fold out, a plain list of items, or a text.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class ListItem_DropItem;
class ListItem_DropItemAccordion;
class Text;

class Control_DropItem : public UICon {
public:
    using UICon::Open;
    void Open(int iDropListID); // sections by what the drop list holds
    void OpenMunpaRaid(int iDungeonID);
    void OpenCooperate(int iDungeonID);
    void Open_GachaRateInfo(int id);
    void Open(const List<std::string>& items); // their numbers; what is none is left out
    void Open(const List<int>& items, enum_CostType costType, int64_t CostValue);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<::InfinitScroll> InfinitScroll;
    List<int> list_DropID, list_DropID_Count; // the counts of draws only
    enum_CostType _ecostType{};
    int64_t _i64CostValue = 0; // not 0: a last line with money
    Control_DropItem_OpenType _Type{};

    Ref<SceneObject> _ItemListCon, _CooperateCon;
    List<Ref<ListItem_DropItemAccordion>> _ItemGroupAccordions; // the first holds materials; it is cloned for more
    Ref<Text> Text_Title, _Text_CooperateRewardTitle, _Text_CooperateRewardContent;
    List<Ref<ListItem_DropItem>> List_CooperateItem; // below that text

private:
    void Begin(const Ref<SceneObject>& face);
    void ShowList();
    void ShowText(const std::string& title, const std::string& content);
};
