// Older windows of talismans: what joining them has brought, and the list of a grade. No table has talismans any more.
#pragma once

#include "ui/older/TalismanRows.h"

class ScrollView;

class BuJeogCombineResult : public Component {
public:
    void ResultStart(const List<int>& horseIdx); // entries that are 0 are empty
    void StartFadeIn();
    void AllOpen();
    void EachCardEnd(bool bClick); // a card has been turned
    void Close();

    List<Ref<::ListItem_BuJeogCombineResult>> ListItem_BuJeogCombineResult;
    Ref<Image> Button_AllOpen, Button_ConfirmOrNext;
    Ref<Text> Text_ConfirmOrNext;
    int remainMaterialCnt = 0; // for going on

    BuJeogCombineResult() : Component(Steps::None) {}

private:
    int resultCnt = 0;            // cards that aren't turned yet
    std::string strAudioClipName; // what played before
};

class BuJeogUIContainer : public Component {
public:
    void SelectGrade(int iGrade);

    Ref<SceneObject> SelectGradeList;
    Ref<ScrollView> ListByGrade;
    Ref<Image> Button_Back;

    BuJeogUIContainer() : Component(Steps::None) {}
};
