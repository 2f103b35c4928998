// Chances of the goblin jar. Each range of points has a tab; it shows the chance of each grade, and the items of the
// grade. The ranges for tradable and for bound results have a header each, which opens and closes them. Its source is
// DrawProbabilities_Jar.cpp.
#pragma once

#include "ui/draws/ProbabilityWindow.h"

class Image;
class _TextData_Alchemy;
class _TextData_GachaRateInfo;

class UICon_ConfirmWin_AlchemyProb : public GradeProbabilityWindow {
public:
    using UICon::Open;
    // iAlchemyDrawIndex: the row of the jar's table that is shown first. bBound: for bound results
    void Open(int iAlchemyDrawIndex, bool bBound);
    enum Header { None = -1, Traded, Bound };
    void ClickSubType(Header header); // opens the header, or closes it if it is open
    void ClickSubTab(int index) override;
    void ClickRankTab(int iRankTabIndex) override; // iRankTabIndex: a place in the list of grades, from 0
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    List<Ref<Image>> _Image_Type; // the arrows of the headers

private:
    void Unfold(Header header); // opens this header and closes the other one; None: closes both
    void SetSubTab();           // names the ranges of the open header
    void ShowRow();
    const _TextData_Alchemy* Row() const; // the table's row that is shown

    Header unfolded = None;
    bool _bBound = false;
    int place = 0;                       // the chosen range of points, counted from 0 within its header
    List<_TextData_GachaRateInfo*> rows; // the items of the chosen grade
};
