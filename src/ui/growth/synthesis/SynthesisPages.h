// The base of panels on which the player puts pieces on pages of four, and joins each page to one new piece. A piece on
// a page is taken out of the held count in the game's state, so that all lists show what is left, and goes back there
// when it leaves the page without being joined. A derived class knows its kind of pieces.
#pragma once

#include "protocol/enums/GrowthLimits.h"
#include "ui/growth/synthesis/PageData.h"
#include "ui/growth/synthesis/SynthesisCon_Interface.h"

#include <span>

class Button;
class Image;
class Text;
enum class GachaType : int32_t;
enum class RequestEnd;

class SynthesisPages : public UICon, public SynthesisCon_Interface {
public:
    static constexpr int AtOnce = 40; // how many pieces a request can send

    void OpenSound() override {}
    void AddPageData(int piece);   // the player puts a piece on a page
    void DeletePageData(int seat); // the player removes a piece from the shown page
    void PageUpAndDown(int iPage); // iPage: 1 for the next page, -1 for the one before
    // Shows what follows from the pieces on all pages and from the player's money: the price, and how many are full.
    void ShowCounts();
    // Empties all pages and gives back their pieces, unless they have been sent.
    void PageReset();
    void PageReset_Combine();  // the same for who fills the window's list anew himself
    int Laid(int piece) const; // how many of this piece lie on pages
    // For each message with the count of a piece, in which the server counts those on pages, too. Returns how many are
    // left beside the pages in this window, which is the held count. A refusal gives back no piece counted here.
    static int ServerCounted(enum_UICon window, int piece, int count);
    // Fills pages with all pieces that the player has more than once. onlyGrade: 0 or less for all grades.
    void FillPages(int onlyGrade);

    // --- Joining
    void StartSynthesis(); // joins all pages, with as many requests as needed
    void Synthesis();      // sends the next request; does nothing if the pieces that are left don't fill whole pages

    // --- For the draw window
    bool CheckListCnt() const override { return !List_SynthesisMaterials().Empty(); }
    int LeftSynthesisPage() const override { return (List_SynthesisMaterials().Count() + AtOnce - 1) / AtOnce; }
    int GetInitSynthesisPage() const override { return InitSynthesisPage; }
    void ResetSynthesisList() override;
    void PageReset_AfterSynthesis() override;
    std::string Outcome() const override;

    List<PageData> Pages;                      // those that haven't been sent yet
    List<int> List_SynthesisMaterials() const; // the pieces on them
    int iCurPageCnt = 0;                       // the page that is shown

    Ref<Button> Button_Synthesis, Button_PageUp, Button_PageDown;
    Ref<Text> Text_Page, Text_Count, Text_Cost;
    List<Ref<Text>> _List_MaterialCountText; // the number of full pages for each grade
    Ref<Image> Image_Synthesis;              // the picture of the button
    Ref<Image> Button_EmptyPages;            // calls PageReset; only transforms have it
    Ref<Image> _AutoEquipBtnCool;
    Ref<SceneObject> Obj_SynthesisEffect; // plays when a piece is put on a page

protected:
    // --- What a derived class knows of its pieces
    virtual int GradeOf(int piece) const = 0; // -1 if this isn't a piece of its kind
    virtual int HeldOf(int piece) const = 0;
    int SpareOf(int piece) const { return Limits::SparePieces(HeldOf(piece)); }
    virtual List<int> Joinable() const = 0;         // all kinds of pieces that are put on pages automatically
    virtual void SetHeld(int piece, int count) = 0; // count: 0 if the player has none left
    virtual void ShowSeat(int seat, int piece) = 0; // piece: 0 for a free place
    virtual void RefreshList() = 0; // refreshes the window's list after the number of pieces has changed
    virtual void Send(const List<int>& pieces) = 0; // the list always has the length of a request; unused places are 0
    virtual void MaterialsChanged();                // shows how many pages of each grade are full
    virtual void CostShown(int64_t) {}              // for more texts beside the price
    // Called when the pieces of a refused request have been given back.
    virtual void AfterRefusal() { ResetSynthesisList(); }

    // Adds the new pieces to what the player has; returns those that he had none of.
    List<int> Take(std::span<const int> made);
    void ShowMade(GachaType kind, std::span<const int> made);
    void GiveBackAll(); // for a panel that closes: empties all pages, as PageReset does, and draws nothing
    void CelebrateSeat(SceneObject& icon); // plays an effect where a piece has been put
    using ByGrade = std::array<int, 7>;    // grades count from 1 to 6
    ByGrade ReadyByGrade() const;          // the number of full pages for each grade

    // Makes the button that fills the pages automatically pale while there is nothing to fill them with.
    void LightAuto(const Ref<Image>& button) const;

    // --- Filling the pages automatically works only once in three seconds
    bool TellIfItRests(const std::string& key) const; // key: the text that says so
    void BeginRest();
    Routine SetCool();

private:
    void ShowPage(); // the pieces of the page iCurPageCnt, and what turns pages
    void PageUpDownCheck();
    void PriceAndCntUpdate();
    void ButtonActive(bool ison); // the button that joins the pages
    bool IsShownFull() const { return Pages.Has(iCurPageCnt) && Pages[iCurPageCnt].IsFull(); }
    int64_t PriceOfAll() const;

    // By grade, how many pieces can fill pages. Those that lie on pages count, since they would be laid anew.
    std::map<int, int> SpareByGrade() const;
    void Lay(int piece, int page);
    void GiveBack(int piece); // adds the piece to what the player has
    void RemovePage();
    void TakeOff(int pages); // the first pages become the next request
    void SendTaken();
    void RequestEnded(RequestEnd how);
    void CountOutcome(std::span<const int> made);

    int InitSynthesisPage = 0;
    List<int> sent;            // the pieces that are given back if the last request is refused
    List<int> sentGrades;      // for each page of the last request, the grade of its pieces
    int risen = 0, stayed = 0; // how many of these pages made a piece of a better grade, or of the same
    bool isAwaited = false;    // the last request hasn't been answered yet
    float fRefreshTime = 0;
};
