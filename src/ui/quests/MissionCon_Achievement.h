// The player's achievements in the window of missions, by their group.
#pragma once

#include "ui/quests/MissionList.h"

class Text;

class MissionCon_Achievement : public MissionList {
public:
    void Open(enum_Achievement_Type type, enum_InnerType group) override;
    void Open(int group); // shows the page with the achievements of this enum_InnerType
    void Close();
    void Update_Badge(const Dictionary<enum_Achievement_Type, std::set<enum_InnerType>>& Dic_Data);

    List<Ref<Text>> _Text_SubTab;
    List<Ref<SceneObject>> _Img_SubTabSelected, _ObjArr_Badge_SubTab;
    Ref<InfinitScroll> _infinitScroll_Achievement;

protected:
    const Ref<InfinitScroll>& Rows() const override { return _infinitScroll_Achievement; }
};
