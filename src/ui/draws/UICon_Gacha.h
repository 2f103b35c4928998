// Shows what has been drawn: first a show that promises as much as the best result, then the cards. It stays while
// draws follow each other, and holds back the messages of rewards meanwhile.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/ShowMusic.h"
#include "ui/framework/UICon.h"

class GachaPerformance;
class GachaResultCon;
class Image;
class ResultOpenPerformance;
class UICon_Confirm_Gacha;
struct ShownDraw;
enum class GachaType : int32_t;
enum class GoodsType_Shop : int32_t;
enum class SummonType : int32_t;

class UICon_Gacha : public UICon {
public:
    using UICon::Open;
    void Open(const ShownDraw& draw);
    void Close() override;
    void EscapeFirst();                               // the results can be closed, the show before them runs to its end
    void SendGacha(const std::function<void()>& ask); // another draw; until its end there is no further one
    static void AskAsDraw(const std::function<void()>& ask); // the same, also before there is the window
    void SetResult();
    void ResultsShown(); // the player sees them
    void ShowLarge(GachaType type, int index);

    // --- Once more (UICon_Gacha_Again.cpp)
    void ClickReGacha();
    void ClickAutoReGacha();
    void ReOpen_Shop(); // with the same item, or for the same price
    void ClickAutoGachaCancle();

    // --- What the results ask for
    SummonType GetSummonType() const { return _SummonType; }
    static enum_UICon SynthesisWindowOf(GachaType type); // UICon_None where nothing is joined
    int DrawsOfRun() const;                              // that are still to follow, with this one
    void BuyOnceMore();
    struct Again {
        bool IsOffered = false, IsPossible = false; // offered, but grey for who can't pay
        int Items = 0;                              // like the one that paid, as far as they can be used now
    };
    Again AnotherDraw() const; // none after a synthesis, which goes on with its materials

    // --- What was drawn last, for the cash shop
    GachaType DrawnKind() const { return _GachaType; }
    int Goods() const { return iSaveIndex; }
    int Price() const { return iSaveGoobs; }
    GoodsType_Shop PriceKind() const { return enGoods_Type; }

    List<Ref<GachaPerformance>> _PerformanceList;
    Ref<GachaResultCon> _ResultCon;
    Ref<UICon_Confirm_Gacha> _Cards; // in place of the show and the results, for who has chosen them
    Ref<ResultOpenPerformance> _ResultOpenPerformance;
    Ref<Image> _Image_Vinetic;

protected:
    void Created() override;

private:
    bool ShowsCards() const;
    bool IsPaidWithItem() const; // the next one, not with money
    bool SkipsShow() const;      // by the player's wish, or as one of a run of draws
    void CoverShop();
    void Remember(const ShownDraw& draw);
    void OpenPerformance();
    void AskAboutItem(); // whether another one like it is to be used
    void UseItemAgain();
    void ReOpen_confirmReceive(bool confirm);
    void ShowShop(bool on);
    void AskAgain();
    void ResetSynthesis();
    void RefreshCounts();
    void HearField();
    // Steps of closing
    void EndDraws();
    void LeadBack();  // to the shop and the quest from which the player came
    void TellStats(); // rewards that have waited for the end

    Ref<GachaPerformance> _CurrentPerformance;
    // --- The draw, as ShownDraw tells of it
    GachaType _GachaType{};
    SummonType _SummonType{};
    List<int> _ResultArray;
    bool _Reversal = false;              // the show begins in any of its ways
    Delegate_GachaReceive _GachaReceive; // draws again
    Delegate_GachaReceive _GachaResult;  // told once the results are seen
    GoodsType_Shop enGoods_Type{};
    int iSaveGoobs = 0, iSaveIndex = 0; // the price of another one, and what the shop sells

    bool bCashStore = false;   // it was open, and comes back
    bool _IsSendGacha = false; // another draw was asked for, and its answer is awaited
    bool _bWarring = false;    // the player doesn't want to be asked about another item
    ShowMusic music;
};

constexpr int PaidWithItem = -1; // in place of a price
