// The list of transforms and what the chosen one can do.
#pragma once

#include "ui/growth/guardians/SpiritInfo.h"

class Control_TransformInfo_Combine : public SpiritInfo {
public:
    Control_TransformInfo_Combine();
    using SpiritInfo::ClickListItem;
    void ClickListItem(const Ref<SpiritRow>& row) override;
    void SetStatText(int NewIndex) override;
    void SetJobText(int NewIndex); // who can use it
    void ClickTransform();         // or turns back

    Dictionary<int, List<int>> _dic_Check_TransformIndex; // whose dot was shown, by grade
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
