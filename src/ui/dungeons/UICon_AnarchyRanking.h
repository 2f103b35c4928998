// Who leads in the lawless zone.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class Text;

class ListItem_AnarchyRanking : public ListItem {
public:
    Ref<Text> Text_Rank, Text_Name, Text_Score;
    Ref<SceneObject> OwnGround; // of the player
};

class UICon_AnarchyRanking : public UICon {
public:
    void Open() override;
    void Close() override;
    void ClickRefresh();
    void RefreshRanking();
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<InfinitScroll> _InfinitScroll;
    Ref<Image> _AutoEquipBtnCool; // over the button that asks anew, while that can't be pressed
    Ref<SceneObject> Obj_None;
    float fRefreshCoolTime = 0; // when it can, in real time

private:
    Routine SetCool();
};
