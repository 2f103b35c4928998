// The list of guardians, and the details and buttons of the chosen one.
#pragma once

#include "ui/growth/guardians/SpiritInfo.h"

class RectTransform;

class Control_SuhoInfo_Combine : public SpiritInfo {
public:
    Control_SuhoInfo_Combine();
    using SpiritInfo::ClickListItem;
    void ClickListItem(const Ref<SpiritRow>& row) override;
    void OnClickClose(); // nothing is chosen any more: its buttons can't be pressed
    void ClickSummon();  // summons the chosen guardian, or sends it away

    List<int> _List_Check_SuhoIndex; // new guardians whose dot the player has seen
    Ref<RectTransform> _Rect_Listcon;
    Ref<SceneObject> AllOptionCon;
    Ref<Image> Image_SuhoBig, Image_SuhoGrade, Image_HighLight;
    Ref<Text> Text_SuhoName, Text_BtnSummon;
    Ref<Image> Button_Summon, _Image_Grow, Button_Raise, Button_Scrap;

protected:
    void ShowDetails(int index) override;
    void SetSeen(int grade, int index) override;
    bool HasEventCollections() const override;
    void BeforeList() override;
    void ListCollections() override;

private:
    void ShowPortrait(const Spirit& spirit);
};
