// Chances of the goblin jar: for each range of points the shares of the grades, and what each grade can bring. What is
// bound and what isn't stand below headers that fold their ranges away. Its source is DrawProbabilities_Jar.cpp.
#pragma once

#include "ui/draws/ProbabilityWindow.h"

class Image;
class _TextData_Alchemy;
class _TextData_GachaRateInfo;

class UICon_ConfirmWin_AlchemyProb : public GradeProbabilityWindow {
public:
    using UICon::Open;
    void Open(int iAlchemyDrawIndex, bool bBound);
    enum Header { None = -1, Traded, Bound };
    void ClickSubType(Header header);
    void ClickSubTab(int index) override;
    void ClickRankTab(int iRankTabIndex) override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    List<Ref<Image>> _Image_Type; // the arrows of the headers

private:
    void SetSubTab();
    void ShowRow();
    const _TextData_Alchemy* Row() const; // that is shown

    Header unfolded = None;
    bool _bBound = false;
    int place = 0; // among the ranges of what is bound, or of what isn't
    List<_TextData_GachaRateInfo*> rows;
};
