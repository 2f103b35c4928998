// Shows what the player has just got: coins, experience and up to four items, which appear one after the other. He has
// them already when the window opens, and it closes by itself after some seconds. It also shows the news of castles.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/Delegates.h"
#include "ui/rewards/RewardPopup.h"

class Image;
class ItemIcon_New;
class RectTransform;
class Text;
enum class enum_CostType : int32_t;
struct CastleNews;
struct RewardDelayData;
struct RewardThings;

class UICon_ConfirmWin_Reward : public RewardPopup {
public:
    void Open() override;
    void OpenSound() override;
    void Close() override;

    // RewardDialogs (ui/framework/dialogs/) opens the window with these. They differ in the picture and the caption.
    void SetConfirm_Reward(const RewardDelayData& reward);
    void SetConfirmReward_BossRaid(const RewardDelayData& reward);
    void SetConfirmReward_DPSDungeon(const RewardDelayData& reward);
    void SetConfirm_Reward_Munpa(const RewardDelayData& reward);
    void SetConfirm_Reward_RockPaperScissors(const RewardDelayData& reward); // shows one thing

    // --- Castles (UICon_ConfirmWin_Reward_Castles.cpp)
    void SetConfirmOccupy_Reward(const RewardDelayData& income);
    void SetConfirmCastleProcess(const CastleNews& news);
    void SetConfirmWorldCastleProcess(const CastleNews& news);

    void ClickConfirm(); // does nothing for news of a castle, which have a button of their own:
    void ClickCastleConfirm();
    void ItemActvieInvoke();
    void CastleTimeProcess(); // shows how long the present phase of the battle still lasts

    Ref<Image> _Image_Content, Image_RewardCoinCon;
    Ref<Text> Text_MainTitle, Text_ConfirmTitle, Text_RewardTitle;
    // The box for currencies and experience, and icons in it. Nothing is paid in contribution, so the layout hides
    // that.
    Ref<SceneObject> RewardCon, Image_RewardExpCon, Image_RewardContributionCon;
    Ref<Text> Text_RewardCoin, Text_OccupyRewardCoin, Text_Exp, Text_Contribution;
    // CoinLine has the picture of the money and behind it _Rect_CoinCon, or OccupyLine for what a castle earns.
    Ref<SceneObject> CoinLine, OccupyLine;
    Ref<RectTransform> _Rect_CoinCon, _Rect_ExpCon; // _Rect_ExpCon is the line for experience
    Ref<SceneObject> ItemIconContainer;
    List<Ref<SceneObject>> Image_IconBg;
    List<Ref<ItemIcon_New>> ItemIcon;
    // The result of a battle between servers has _Button_CastleClose in place of Button_Confirm.
    Ref<SceneObject> Button_Confirm, _Button_CastleClose, _WorldCastleCon;
    List<Ref<Text>> _Text_WorldMunpaName, _Text_WorldMunpaHP;
    Ref<Text> _Text_WorldWinner;
    // RewardPanel holds all of the above. News of a battle that goes on have a strip in its place, which hides less.
    Ref<SceneObject> RewardPanel, BattleStrip;
    Ref<Text> Text_StripTitle, Text_StripSubTitle, _Text_CastleProcess;

    // The window shows news of a battle for a castle, or its result, so it lacks the usual button. What a castle earns
    // is a reward like others.
    bool _bCastle() const { return !Shown().HasConfirm; }
    Delegate_ConfirmReceive_Reward Receive;
    int _iOpenItemCount = 0; // how many of the places for items are in use
    float _EffDelay = 0.5f;  // seconds between the coins and the first item
    RunningRoutine _ItemIconAtiveCo;
    std::string _strTime; // news of a battle; the time until _uTime is written behind them
    uint32_t _uTime = 0;  // when the present phase of the battle ends

private:
    // What the window is used for.
    enum class Face { Reward, CastleIncome, BattleNews, BattleResult };
    Face face = Face::Reward;
    struct Parts {
        bool ClosesByItself = false; // or else it waits for the player
        bool HasConfirm = false;     // Button_Confirm
        bool IsStrip = false;        // BattleStrip is there in place of RewardPanel
        bool HasTeams = false;       // of a battle between servers, with their button
    };
    Parts Shown() const; // of the present face

    bool ClosesByItself() const override { return Shown().ClosesByItself; }
    void ShowTimeLeft() override;

    struct Heading {
        const char* Picture;
        const std::string &Title, &SubTitle;
        std::string Caption; // the heading above the reward
        Face Of = Face::Reward;
        AtlasType Atlas = AtlasType::BundleUIAtlas; // the atlas with Picture
    };
    void Begin(const Heading& heading, Delegate_ConfirmReceive_Reward dele); // opens the window, still without a reward
    void ShowFace();                                                         // shows the parts of this face
    void ShowReward(const RewardDelayData& reward, const char* picture,
                    const char* caption = "UI.CONFIRM.REWARD.REWARD_TITLE_QUEST"); // caption: its key
    void ShowThings(const RewardThings& things);
    void ShowMoney(int64_t sum, enum_CostType currency, int64_t experience); // hides lines with an amount of 0
    bool HasRoom() const; // whether there is a place for another item
    void Reveal();        // lets the items appear that have been put into their places
    Routine ShowPlaces();
    void Finish() override;             // closes the window and calls Receive, which Close alone doesn't
    void ShowDaysLeft(uint32_t battle); // battle: when it begins
    // The name of the delayed call that updates the time in news of a castle every second.
    static constexpr const char* CastleClock = "castle clock";
};
