// What lies in the window of meditation: the pieces of a tower, what a tower waits for, and the stats of a step.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;

class ListItem_MeditationTower : public ListItem {
public:
    enum Piece { None = -1, Top, Between, Bottom };         // its place in the three lists below
    void SetListItem(Piece iType, bool bActive, int iStep); // active: the player has reached it
    void SelectListItemEffect(bool bActive);                // it is the chosen one
    void ClickListItem() override;

    List<Ref<Image>> _Image_Tower;
    List<Ref<SceneObject>> _SelectEffectCon, _ActiveEffectCon;
    Ref<SceneObject> _Lock_Obj, _SuccessEffectCon;
    Ref<Text> _Text_LockStep, _Text_Step;
    int _iStep = 0; // 0 where the list is empty above the top
    Piece _iTowerType = None;
};

class ListItem_MeditationLimit : public ListItem {
public:
    void SetListItem(bool bCheck, const std::string& strText); // bCheck: it is fulfilled
    Ref<Text> _Text_Limit;
    Ref<SceneObject> _Check_Obj;
};

class ListItem_MeditationStat : public ListItem {
public:
    void SetListItem(const std::string& strTitle, const std::string& strExplain, bool bStep); // reached: it is bright
    Ref<Text> _Text_Title, _Text_Explain;
};
