// Chances of the goblin jar: for each range of points the shares of the grades, and what each grade can bring. What is
// bound and what isn't stand below headers that fold their ranges away.
#pragma once

#include "ui/draws/ProbabilityWindow.h"

class Image;
class _TextData_Alchemy;
class _TextData_GachaRateInfo;

class UICon_ConfirmWin_AlchemyProb : public GradeProbabilityWindow {
public:
    using UICon::Open;
    void Open(int iAlchemyDrawIndex, bool bBound);
    void Close() override;
    void ClickSubType(int iType);
    void ClickSubTab(int index) override;
    void ClickRankTab(int iRankTabIndex) override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    List<Ref<Image>> _Image_Type; // the arrows of the headers

private:
    void SetSubTab();
    void ShowRow(int index);
    int PlaceOf(int index) const; // of its sub tab
    const _TextData_Alchemy* Row() const;

    int _iSubType = -1;          // the header that is unfolded
    int _iViewSubType = 0;       // whose row is shown: 0 what can be traded, 1 what is bound
    bool _bTypeTabClose = false; // its header was folded by hand
    int _iSubTabIndex = 0;       // the row of the table
    bool _bBound = false;
    List<_TextData_GachaRateInfo*> rows;
};
