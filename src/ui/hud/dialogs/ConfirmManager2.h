// The larger dialog of the older windows. It shows notices, quests with their rewards, the ranks and the attendance of
// a clan, its points when it wants to fight for a castle, purchases, and sales on the market. The caller first shows
// the object, then calls one of the functions that fill it. An answer hides it, and so does a question about something
// that isn't there any more; only for unknown quests and goods that counts as a no.
#pragma once

#include "engine/Callback.h"
#include "engine/Containers.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/CountDown.h"
#include "ui/hud/dialogs/AnsweredDialog.h"

class Image;
class InputField;
class ItemIcon_New;
class ItemLiveData_New;
class ListItem_CashShop;
class RectTransform;
class Text;
class _TextData_CashShop;
enum class MunpaMemberClass : int32_t;

// What the older dialog ConfirmManager2 shows.
enum class Confirm2UIType : int32_t {
    Normal = 0,
    MunpaClass = 1,
    MunpaAttendance = 2,
    QuestAccept = 3,
    CashShop = 4,
    Exchange = 5,
    MQuestAccept = 6,
    StatsByLevel = 7,
    CastleChallengeInfo = 8
};

using Delegate_Confirm2Receive = Callback<void(bool bConfirm)>;
using Delegate_Confirm2Receive_MunpaClass = Callback<void(bool bConfirm, int mclass)>; // mclass: a MunpaMemberClass
using Delegate_Confirm2Receive_CashShop = Callback<void(bool bConfirm, int cnt)>;
using Delegate_Confirm2Receive_Exchange = Callback<void(bool bConfirm, int cnt, int price)>; // price: of all together

class ConfirmManager2 : public AnsweredDialog {
public:
    // --- What it shows
    // midTitle stands between the title and the text; "|" begins a new line in `content`.
    void SetConfirm(enum_BtnType btnType, const std::string& content, Delegate_Confirm2Receive dele,
                    const std::string& title, const std::string& midTitle);
    // Offers a quest, with its goals or with its explanation. Only who cancels the first one is heard.
    void SetConfirm_QuestAccept(int qidx, Delegate_Confirm2Receive dele);
    void SetConfirm_MQuestAccept(int qidx, Delegate_Confirm2Receive dele);
    // Lets the player choose a grade, from 1 to 10; nobody is told.
    void SetConfirm_StatsByLevel();
    void StatsByLevelUpDown(int updown);

    // --- Clans
    // Asks for the new rank of a member, who has the rank mClass. munpaLv: the level of the clan, which says how many
    // vice masters and elders it can have; it has vCnt and eCnt of them.
    void SetConfirm_Class(enum_BtnType btnType, int munpaLv, int mClass, const std::string& name, int vCnt, int eCnt,
                          Delegate_Confirm2Receive_MunpaClass dele);
    void ClickClass(int iclass);
    // Tells how many members came yesterday, and what they get for it.
    void SetConfirm_Att(enum_BtnType btnType, int yesterDayAtt, Delegate_Confirm2Receive dele);
    // Shows the points of a clan (mUnique) that wants to fight for this castle. sumPoint: all of them together.
    void SetConfirm_CastleChallengeInfo(int castleID, uint32_t mUnique, int sumPoint);

    // --- A purchase (ConfirmManager2_Trade.cpp)
    void SetConfirm_CashShop(const ListItem_CashShop& listItem, Delegate_Confirm2Receive_CashShop dele);
    void SetBuyCnt(int64_t cnt); // at least 1, and at most what the player can buy at once
    void ClickAddCnt(int AddCnt) { SetBuyCnt(purchase.iBuyCnt + AddCnt); }
    void InputBuyCnt();
    void ClickCashShopAgree(); // opens the page with the terms of sale

    // --- A sale on the market
    void SetConfirm_Exchange(uint64_t unique, Delegate_Confirm2Receive_Exchange dele);
    static constexpr int AllOfIt = 1000;
    void ExchangeCntAdd(int add); // add: how many more to sell, or AllOfIt
    void ExchangeCntInput();
    void ExchangeEachPriceInput(); // the player has typed a price: that of all pieces together

    // --- How it comes and goes: a second later, or at once. Both go from one opacity to another
    void AlphaProcessOn(float fStart, float fEnd);
    void AlphaProcessOff(float fStart, float fEnd); // then closes the dialog
    void ConfirmClose() override;

    Ref<Text> Text_Confirm2Title, Text_Button_Confirm;
    Ref<RectTransform> InnerContainer;
    Ref<Image> Button_Type1_Cancel, Button_Type1_Confirm;
    List<Ref<SceneObject>> Panels; // one for each kind of content

    Ref<Text> Text_MidTitle, Text_Content;

    Ref<SceneObject> Image_RewardCoinCon, Image_RewardExpCon;
    Ref<Text> Text_RewardCoin, Text_Exp, Text_GoalTitle, Text_GoalExplain;
    List<Ref<SceneObject>> Image_IconBg;
    List<Ref<ItemIcon_New>> ItemIcon;

    Ref<Text> Text_Level;

    List<Ref<Image>> ListItem_Class; // one for each rank
    Ref<SceneObject> Image_Selected;
    Ref<Text> Text_ViceMasterClassCnt, Text_ElderClassCnt;
    Ref<Text> Text_YesterDayAtt, Text_AttRewardExplain;
    List<Ref<Image>> ListItem_Attendance; // one for each reward

    Ref<Text> Text_SumPoint;
    List<Ref<Text>> Text_PointT, Text_Point;

    Ref<Text> Text_Name, Text_LimitCnt, Text_LimitLv, Text_RemainT, Text_UsualPrice, Text_Price, Text_Gain, Text_Sale;
    Ref<SceneObject> Image_TimeBg, Image_Sale, PriceCon;
    Ref<Image> Image_PriceIcon, Button_Agree, IconContainer, CashShopInfoCon, GainInfoCon;
    Ref<InputField> CashShopCountInput;
    Ref<Text> Text_PriceGoods, Text_MyGoodsT, Text_MyGoods;
    Ref<Image> Image_PriceGoods, Image_MyGoods;

    Ref<ItemIcon_New> ItemIcon_Exchange;
    Ref<Text> Text_ExchangeItemCnt, Text_ExchangeItemName, Text_ExchangeFee, Text_ExchangeExplain;
    Ref<Text> Text_TotalPrice; // in spite of its name, the price of one piece
    Ref<Image> Image_ExchangeFee;
    List<Ref<Image>> Button_Type1_ExchangeAdd;
    Ref<InputField> CountInput;
    Ref<InputField> EachPriceInput; // in spite of its name, the price of all pieces together

protected:
    bool HasCancel() const override;

private:
    void Begin(Confirm2UIType type, enum_BtnType btnType, const std::string& title, Answer whenConfirmed,
               std::function<void()> whenCancelled);
    void AllowConfirm(bool on, const std::string& why = ""); // why: what a press on the pale button says

    // False if there is no such quest.
    bool OfferQuest(Confirm2UIType type, int qidx, const Delegate_Confirm2Receive& dele);
    int Level = 1;

    struct RankChoice {
        std::string changeName; // who gets the rank
        int viceCnt = 0, viceMaxCnt = 0, elderCnt = 0, elderMaxCnt = 0;
        std::optional<MunpaMemberClass> selectedClass;

        bool IsFull(MunpaMemberClass rank) const;
    };
    void AskForHandover(const Delegate_Confirm2Receive_MunpaClass& dele);
    RankChoice ranks;

    struct Purchase {
        const _TextData_CashShop* SInfo = nullptr; // what the player wants to buy
        int EachPrice = 0, iBuyCnt = 1;
        bool bSale = false;  // the goods have a discount, or had one when the dialog opened
        bool IsOver = false; // the time of the offer has ended since then, so that nothing can be bought
        std::string BalanceName;

        int64_t Total() const;
        int64_t Balance() const;
        bool bGoodsCheck() const;    // the player can pay
        std::string WhyOver() const; // what he is told then; empty as long as the offer stands
    };
    struct Registration {
        std::shared_ptr<ItemLiveData_New> Item;
        int exchangeCnt = 1, exchangePrice = 0; // exchangePrice: for all pieces together

        int64_t limitCnt() const; // how many pieces can be chosen
    };

    void ShowBalance();
    void ShowSale();
    void ShowGain();
    void CountDownTo(uint32_t end);
    void TimeOff();
    Purchase purchase;
    CountDown remaining;

    void AllowRegistration();
    void SetExchangeCount(int64_t count, int64_t most);
    void ShowExchange();
    void AskForFee(const Delegate_Confirm2Receive_Exchange& dele);
    static bool PaysInMarks();
    int64_t RegistrationFee() const;
    Registration registration;
};
