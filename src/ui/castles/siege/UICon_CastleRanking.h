// The points of the clans during a battle for a castle.
#pragma once

#include "ui/framework/UICon.h"

class InfinitScroll;
class Text;

class UICon_CastleRanking : public UICon {
public:
    void Open() override;
    void RefreshRanking();
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<InfinitScroll> _InfinitScroll;
    Ref<SceneObject> Obj_None;
    Ref<Text> _Text_Explan;
};
