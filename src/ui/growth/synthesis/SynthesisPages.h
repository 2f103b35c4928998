// A panel on which the player lays pieces on pages of four, to join each page to one new piece. Pieces that lie here
// are taken out of what the client shows as held; what isn't sent goes back. A derived panel says what its pieces are.
#pragma once

#include "ui/growth/synthesis/PageData.h"
#include "ui/growth/synthesis/SynthesisCon_Interface.h"

#include <span>

class Button;
class Image;
class Text;
enum class GachaType : int32_t;

class SynthesisPages : public UICon, public SynthesisCon_Interface {
public:
    static constexpr int AtOnce = 40; // pieces of one request

    void OpenSound() override {}
    void AddPageData(int piece);   // by hand
    void DeletePageData(int seat); // of the shown page
    void PageUpAndDown(int iPage);
    void PageReset();          // gives back what lies here, unless it has been sent
    int Laid(int piece) const; // how many of it; the server counts them as held
    int BesideLaid(int piece, int held) const { return std::max(held - Laid(piece), 0); }
    // Lays whatever the player has more of than one, in whole pages that he can pay. Grade 0 is all.
    void FillPages(List<int> pieces, int onlyGrade);

    // --- Joining
    void StartSynthesis(); // everything that lies here, in as many requests as it takes
    void Synthesis();      // the next request; none when what is left doesn't make whole pages

    // --- For the draw window
    bool CheckListCnt() const override { return !List_SynthesisMaterials.Empty(); }
    int LeftSynthesisPage() const override { return (List_SynthesisMaterials.Count() + AtOnce - 1) / AtOnce; }
    int GetInitSynthesisPage() const override { return InitSynthesisPage; }
    void ResetSynthesisList() override;
    void PageReset_AfterSynthesis() override;
    std::string Outcome() const override;

    List<PageData> Pages;
    List<int> List_SynthesisMaterials; // what lies on the pages and isn't sent yet
    int iCurPageCnt = 0;               // the shown page
    int iResultCnt = 0;                // pages that are ready
    bool bCombine = false;             // requests are under way: what lies here is no longer given back

    Ref<Button> Button_Synthesis, Button_PageUp, Button_PageDown;
    Ref<Text> Text_Page, Text_Count, Text_Cost;
    List<Ref<Text>> _List_MaterialCountText; // ready pages by grade
    Ref<Image> Image_Synthesis;              // the look of its button
    Ref<Image> _AutoEquipBtnCool;
    Ref<SceneObject> Obj_SynthesisEffect; // plays when a piece is laid

protected:
    // --- What a panel says of its pieces
    virtual int GradeOf(int piece) const = 0; // -1 for none of its own
    virtual int HeldOf(int piece) const = 0;
    virtual void SetHeld(int piece, int count) = 0; // 0: none any more
    virtual void ShowSeat(int seat, int piece) = 0; // 0: free
    virtual void RefreshList() = 0;                 // of the window, after a change of what is held
    virtual void Send(const List<int>& pieces) = 0; // always as many as a request takes; the rest are 0
    virtual void MaterialsChanged();
    virtual void CostShown(int64_t) {}                    // what else the price line tells
    virtual void AfterRefusal() { ResetSynthesisList(); } // what was sent is back

    List<int> Take(std::span<const int> made); // into what is held; tells which are new to the player
    void ShowMade(GachaType kind, std::span<const int> made);
    void ButtonActive(bool ison);
    void GiveBackAll();
    void ClearPages(); // the same, and shows it
    void ShowPage();
    void PriceAndCntUpdate();
    void PageUpDownCheck();
    void CelebrateSeat(SceneObject& icon); // a piece appears there
    bool IsShownFull() const { return Pages.Has(iCurPageCnt) && Pages[iCurPageCnt].IsFull(); }
    using ByGrade = std::array<int, 7>; // from 1; no piece has a better one than 6
    ByGrade ReadyByGrade() const;       // pages, by the grade of their pieces

    // --- Filling by itself rests for three seconds
    bool Rests() const;
    void BeginRest();
    Routine SetCool();

private:
    void Lay(int piece, int page);
    void GiveBack(int piece); // to what is held
    void RemovePage();
    void DropUnpaidPages();
    void CollectMaterials();      // from the pages
    List<int> TakeOff(int count); // so many, with their pages, for a request
    void AskFor(const List<int>& sent, const Dictionary<int, int>& left);
    void TakeBack(const List<int>& sent, const Dictionary<int, int>& left);
    void CountOutcome(std::span<const int> made);

    int InitSynthesisPage = 0;
    List<int> sentGrades;      // of the pages of the last request
    int risen = 0, stayed = 0; // of them, by the grade of what was made
    bool isAwaited = false;    // the answer to what was sent last
    float fRefreshTime = 0;
};
