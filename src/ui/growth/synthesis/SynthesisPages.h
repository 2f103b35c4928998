// A panel on which the player lays pieces on pages of four, to join each page to one new piece. Pieces that lie here
// are taken out of what the client shows as held; what isn't sent goes back. A derived panel says what its pieces are.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/growth/synthesis/PageData.h"

class Button;
class Text;

class SynthesisPages : public UICon {
public:
    static constexpr int AtOnce = 40; // pieces of one request

    void OpenSound() override {}
    void AddPageData(int piece);   // by hand
    void DeletePageData(int seat); // of the shown page
    void PageUpAndDown(int iPage);
    virtual void PageReset(); // gives back what lies here, unless it has been sent
    void ResetSynthesisList();
    // Sends the next pieces; nothing when they don't make whole pages.
    void SendNext();
    // Lays whatever the player has more of than one, in whole pages. Grade 0 is all.
    void FillPages(List<int> pieces, int onlyGrade);

    List<PageData> Pages;
    List<int> List_SynthesisMaterials; // not sent yet
    int iCurPageCnt = 0;               // the shown page
    int iResultCnt = 0;                // pages that are ready
    bool bCombine = false;             // an answer is awaited

    Ref<Button> Button_Synthesis, Button_PageUp, Button_PageDown;
    Ref<Text> Text_Count, Text_Cost;

protected:
    // --- What a panel says of its pieces
    virtual int GradeOf(int piece) const = 0; // -1 for none of its own
    virtual int HeldOf(int piece) const = 0;
    virtual void SetHeld(int piece, int count) = 0; // 0: none any more
    virtual void ShowSeat(int seat, int piece) = 0; // 0: free
    virtual void RefreshList() = 0;                 // of the window, after a change of what is held
    virtual void Send(const List<int>& pieces) = 0;
    virtual void ButtonActive(bool ison);
    virtual void MaterialsChanged() {}
    virtual void CostShown(int64_t /*total*/) {}
    virtual bool KeepsSentPages() const { return false; }

    void GiveBackAll();
    void ShowPage();
    void PriceAndCntUpdate();
    void PageUpDownCheck();
    bool IsShownFull() const { return Pages.Has(iCurPageCnt) && Pages[iCurPageCnt].IsFull(); }

private:
    void Lay(int piece, int page);
    void RemovePage();
};
