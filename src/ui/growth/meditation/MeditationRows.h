// Rows of the meditation window: the steps of a tower, the conditions for the next step, and the stats of a step.
#pragma once

#include "ui/framework/ListItem.h"

class Image;
class Text;

class ListItem_MeditationTower : public ListItem {
public:
    // Which part of the tower a row shows; also its place in the three lists below.
    enum Piece { None = -1, Top, Between, Bottom };
    void SetListItem(Piece iType, bool bActive, int iStep); // bActive: the player has reached this step
    void SelectListItemEffect(bool bActive);                // bActive: this step is chosen
    void ClickListItem() override;

    List<Ref<Image>> _Image_Tower;
    List<Ref<SceneObject>> _SelectEffectCon, _ActiveEffectCon;
    Ref<SceneObject> _Lock_Obj, _SuccessEffectCon;
    Ref<Text> _Text_LockStep, _Text_Step;
    int _iStep = 0; // 0 for an empty line above the top of the tower
    Piece _iTowerType = None;
};

class ListItem_MeditationLimit : public ListItem {
public:
    void SetListItem(bool bCheck, const std::string& strText); // bCheck: the condition is fulfilled
    Ref<Text> _Text_Limit;
    Ref<SceneObject> _Check_Obj;
};

class ListItem_MeditationStat : public ListItem {
public:
    // bStep: the step is reached, so its texts are bright.
    void SetListItem(const std::string& strTitle, const std::string& strExplain, bool bStep);
    Ref<Text> _Text_Title, _Text_Explain;
};
