// The list of transforms, and the details and buttons of the chosen one.
#pragma once

#include "ui/growth/guardians/SpiritInfo.h"

class Control_TransformInfo_Combine : public SpiritInfo {
public:
    Control_TransformInfo_Combine();
    using SpiritInfo::ClickListItem;
    void ClickListItem(const Ref<SpiritRow>& row) override;
    void SetStatText(int NewIndex) override;
    void SetJobText(int NewIndex);          // shows which classes can use it
    void ClickTransform();                  // transforms the player, or turns him back
    static bool Fits(const Spirit& spirit); // whether the player's class can use this transform

    Dictionary<int, List<int>> _dic_Check_TransformIndex; // by grade, new transforms whose dot the player has seen
    Ref<SceneObject> InfoCon;                             // the details of the chosen one
    Ref<Image> Button_Transform;
    Ref<Text> Text_BtnTransform, Text_AppearanceChange, Text_BtnCheck, Text_TargetJob;

protected:
    void ShowDetails(int index) override;
    void TellWhyUnusable(const Spirit& spirit);
    void SetSeen(int grade, int index) override;
    bool HasEventCollections() const override;
    void ListCollections() override;
    bool IsListed(const Spirit& spirit) const override;
    void AfterListed() override;
    bool IsPlain(int index) const override;
};
