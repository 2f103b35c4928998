// Shows the results of a draw: first a show that hints at the best result, then the cards. The window stays open while
// draws follow each other; messages about rewards wait until it closes.
#pragma once

#include "ui/draws/ShownDraw.h"
#include "ui/framework/ShowMusic.h"
#include "ui/framework/UICon.h"

class GachaPerformance;
class GachaResultCon;
class Image;
class ResultOpenPerformance;
class SynthesisCon_Interface;
class Text;
class UICon_Confirm_Gacha;

class UICon_Gacha : public UICon {
public:
    using UICon::Open;
    void Open(const ShownDraw& newDraw);
    void Close() override;
    void EscapeFirst() {} // the back key does nothing while the window is shown
    // Asks for another draw; no further one can start until the request ends.
    void SendGacha(const std::function<void()>& ask);
    static void AskAsDraw(const std::function<void()>& ask); // the same, also while the window doesn't exist yet
    void SetResult();                                        // called when the show is over: shows the results
    void ResultsShown();                                     // called when the player sees the results
    void ShowLarge(GachaType type, int index);

    // --- Drawing again (UICon_Gacha_Again.cpp)
    void ClickReGacha();         // for the same price, or the next synthesis
    void ClickAutoReGacha();     // the same, and the following syntheses start by themselves
    void ReOpen_Shop();          // with another item of the same kind, in spite of its name
    void ClickAutoGachaCancle(); // ends a run of draws and closes the window
    void AutoReGacha();          // for layouts: soon ends the show, and then opens all cards

    // --- For the panels that show the results, and for the cash shop
    const ShownDraw& Draw() const { return draw; }  // the last draw
    SynthesisCon_Interface* SynthesisPanel() const; // that has joined the pieces; null if they weren't joined on one
    void AutoGachaActive();                         // asks for the next draw of a run, see DrawRun.h
    struct Again {
        bool IsOffered = false, IsPossible = false; // when it is offered but not possible, the button is grey
        int Items = 0;                              // how many more items of the same kind the player can use now
    };
    Again AnotherDraw() const; // after a synthesis: the next one, with the materials that are left
    // "신수 소환 두루마리 1개 사용 (보유 4개)": what another draw takes. Empty if no item has paid this one.
    static std::string TakenFrom(const Again& again);
    // Shows what another draw costs. Hides both parts if it costs no money.
    void ShowPrice(const Ref<Image>& currency, const Ref<Text>& price) const;

    List<Ref<GachaPerformance>> _PerformanceList;
    Ref<GachaResultCon> _ResultCon;
    // Shown in place of the show and the results, if the player has chosen that in the settings.
    Ref<UICon_Confirm_Gacha> _Cards;
    Ref<ResultOpenPerformance> _ResultOpenPerformance;
    Ref<Image> _Image_Vinetic;

protected:
    void Created() override;

private:
    bool ShowsCards() const;
    void CoverShop();
    void OpenPerformance();
    Routine ShowSoon();
    void AskAboutItem(); // asks whether to use another item of the same kind
    void UseItemAgain(); // another one of the box that the last draw came from, see isaveSummonindex
    void ShowShop(bool on);
    void RefreshCounts(); // shows how far this draw has brought the player to a reward
    void HearField();     // sets the volume of the map's sounds anew: they are silent while a draw is shown
    // --- What AnotherDraw returns, by what the draw has taken
    Again AnotherForPieces() const; // after a synthesis
    Again AnotherForMoney() const;
    Again AnotherForItem() const;
    // --- Steps of Close
    void SettleDraw(); // ends a run, and brings those up to date who have asked for the draw
    void LeadBack();   // opens the shop again, or goes on with the quest, if the player came from there
    void TellStats();  // shows the stats from rewards that waited until the window closes

    Ref<GachaPerformance> _CurrentPerformance;
    ShownDraw draw;
    bool bCashStore = false;   // the shop was open and opens again afterwards
    bool _IsSendGacha = false; // another draw was requested, and its answer hasn't come yet
    ShowMusic music;
};
