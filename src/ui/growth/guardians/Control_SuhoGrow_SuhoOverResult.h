// Shows what a guardian gave before it got a star, and what it gives now.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class SuhoIcon;
class Text;
class UpgradeEffectText;

class Control_SuhoGrow_SuhoOverResult : public UICon {
public:
    // Opens the window. CurStar and AfterStar: the guardian's stars before and now.
    void SetEffect(int SuhoId, int CurStar, int AfterStar);
    void ClickClose() { Close(); }

    List<Ref<UpgradeEffectText>> _TextArr_Effect_Name;
    Ref<SuhoIcon> _SuhoICon;
    Ref<Text> _Text_Name;
    List<Ref<SceneObject>> _ImageArr_Before, _ImageArr_Afterf; // the stars before and now
    Ref<SceneObject> Obj_Arrow;                                // between the old stars and the new ones

private:
    void ShowStars(int before, int after);
    void ShowStats(int guardian, int before, int after);
};
