// The ranking of the lawless zone.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class Text;

class ListItem_AnarchyRanking : public ListItem {
public:
    Ref<Text> Text_Rank, Text_Name, Text_Score;
    Ref<SceneObject> OwnGround; // marks the player's own row
};

class UICon_AnarchyRanking : public UICon {
public:
    void Open() override;
    void Close() override;
    void ClickRefresh();
    void RefreshRanking();
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<InfinitScroll> _InfinitScroll;
    Ref<Image> _AutoEquipBtnCool; // covers the refresh button while it can't be pressed
    Ref<SceneObject> Obj_None;
    float fRefreshCoolTime = 0; // real time in seconds at which the refresh button can be pressed again

private:
    Routine SetCool();
};
