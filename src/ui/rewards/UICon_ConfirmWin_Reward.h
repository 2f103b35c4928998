// What an action has just brought: money, experience and up to four things, which show one after another. It has been
// given already; the window closes by itself after some seconds. Castles use it for their news, too.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"
#include "ui/framework/dialogs/RewardThings.h"

class Image;
class ItemIcon_New;
class RectTransform;
class SaidLine;
class Text;
enum class enum_CostType : int32_t;

class UICon_ConfirmWin_Reward : public UICon {
public:
    using Costs = Dictionary<enum_CostType, uint32_t>;

    void Open() override;
    void OpenSound() override;
    void Close() override;

    void SetConfirm_Reward(int qidx, Delegate_ConfirmReceive_Reward dele); // what a quest has brought
    // Things, with one kind of money or with several. With bCoinOnItemIcon also a single kind stands among the things.
    void SetConfirm_Reward(const std::string& MainTitle, const std::string& SubTitle,
                           Delegate_ConfirmReceive_Reward dele, const RewardThings& things, enum_CostType eCostType,
                           int iRewardCoinValue, int64_t iExp);
    void SetConfirm_Reward(const std::string& Title, const std::string& subTitle, Delegate_ConfirmReceive_Reward dele,
                           const RewardThings& things, const Costs& Dic_Cost_value, int64_t iExp,
                           bool bCoinOnItemIcon = false);
    void SetConfirmReward_BossRaid(const std::string& mainTitle, const std::string& subTitle,
                                   Delegate_ConfirmReceive_Reward dele, const RewardThings& things);
    void SetConfirmReward_DPSDungeon(const std::string& mainTitle, const std::string& subTitle,
                                     Delegate_ConfirmReceive_Reward dele, const RewardThings& things);
    void SetConfirm_Reward_Munpa(const std::string& mainTitle, const std::string& subTitle,
                                 Delegate_ConfirmReceive_Reward dele, const RewardThings& things, int coins, int iExp);
    void SetConfirm_Reward_RockPaperScissors(const std::string& MainTitle, const std::string& SubTitle,
                                             Delegate_ConfirmReceive_Reward dele, int rewardIndex, int rewardValue);

    // --- Castles (UICon_ConfirmWin_Reward_Castles.cpp)
    void SetConfirmOccupy_Reward(const std::string& MainTitle, const std::string& SubTitle,
                                 Delegate_ConfirmReceive_Reward dele, enum_CostType eCostType, int iRewardCoinValue);
    // With uTime the time until then follows on the text.
    void SetConfirmCastleProcess(const std::string& MainTitle, const std::string& SubTitle,
                                 Delegate_ConfirmReceive_Reward dele, const std::string& strContent, uint32_t uTime);
    void SetConfirmWorldCastleProcess(const std::string& MainTitle, const std::string& SubTitle,
                                      Delegate_ConfirmReceive_Reward dele, const std::string& strContent,
                                      const List<int>& iHp, const List<std::string>& strTeamName);

    void ClickConfirm();
    void ClickCastleConfirm(); // the only button while _bCastle holds
    void ItemActvieInvoke();
    void CastleTimeProcess();
    void CastleDday();
    void WorldCastleDday();

    Ref<Image> _Image_Content, Image_RewardCoinCon;
    Ref<Text> Text_MainTitle, Text_ConfirmTitle, Text_RewardTitle;
    Ref<SaidLine> Said; // by who is pleased with a quest, when he has a single sentence for it
    Ref<SceneObject> RewardCon, Image_RewardExpCon, Image_RewardContributionCon; // the row of money, and pictures in it
    Ref<Text> Text_RewardCoin, Text_OccupyRewardCoin, Text_Exp, Text_Contribution;
    Ref<SceneObject> CoinLine, OccupyLine; // the others are _Rect_CoinCon and _Rect_ExpCon
    Ref<SceneObject> ContributionLine;     // stays hidden: nothing is paid that way
    Ref<RectTransform> _Rect_CoinCon, _Rect_ExpCon;
    Ref<SceneObject> ItemIconContainer;
    List<Ref<SceneObject>> Image_IconBg;
    List<Ref<ItemIcon_New>> ItemIcon;
    Ref<Text> Text_Countdown, _Text_CastleProcess;
    Ref<SceneObject> Button_Confirm, _Button_CastleClose, _WorldCastleCon; // castles have a button of their own
    List<Ref<Text>> _Text_WorldMunpaName, _Text_WorldMunpaHP;
    Ref<Text> _Text_WorldWinner;

    bool _bCastle = false; // it tells of a castle
    Delegate_ConfirmReceive_Reward Receive;
    int _iOpenItemCount = 0; // places that are taken, from the first on
    float _EffDelay = 0.5f, countdownTime = 5;
    RunningRoutine _ItemIconAtiveCo, countdownCoroutine;
    std::string _strTime;
    uint32_t _uTime = 0; // when the battle's phase ends

private:
    int readingTime = 0; // seconds that what is said takes; the countdown waits for them
    struct Heading {
        const char* Picture;
        const std::string &Title, &SubTitle;
        std::string Caption; // of what is given
        bool IsOfCastle = false;
        AtlasType Atlas = AtlasType::BundleUIAtlas; // of the picture
    };
    void Begin(const Heading& heading, Delegate_ConfirmReceive_Reward dele);
    void PlaceOverFight(bool isOver); // or in the middle
    void ShowThings(const RewardThings& things);
    void ShowMoney(int64_t coins, int64_t experience); // lines without an amount are hidden
    bool HasRoom() const;                              // for another thing
    bool HasWorn() const;                              // one of them can be put on
    void Reveal();
    Routine ShowPlaces();
    bool IsSeen() const;
    Routine CountDown();
    void ShowTimeLeft(bool isCounting);
    void StopCountDown();
    void ShowDaysLeft(const char* day); // till the day of this define, which is also the name of the action
};
