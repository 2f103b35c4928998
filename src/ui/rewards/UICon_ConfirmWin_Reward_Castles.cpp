// News of castles in the window for rewards: what a castle earns, how its battle goes, and the result.
#include "ui/rewards/UICon_ConfirmWin_Reward.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/castles/CastleViews.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"

// When the next battle for a castle begins; 0 if none is known.
static uint32_t NextBattle() {
    const TextData_Define& define = TextDataHolder::GetTextData_Define();
    const uint32_t now = Game().GetTImestampNowRealTime();
    for (const char* key : {"CastleDday", "WorldCastleDday"}) {
        const uint32_t start = define.Number<uint32_t>(key, 0);
        if (start != 0 && start >= now) return start;
    }
    return 0;
}

// What a castle has earned, with the days until the next battle in place of the subtitle. It stays open until the
// player closes it.
void UICon_ConfirmWin_Reward::SetConfirmOccupy_Reward(const RewardDelayData& income) {
    enum_CostType eCostType{};
    uint32_t iRewardCoinValue = 0;
    for (const auto& [kind, amount] : income._Dic_Cost) { // there is only one kind
        eCostType = kind;
        iRewardCoinValue = amount;
    }
    const uint32_t battle = NextBattle();
    Begin({.Picture = "Icon-Occupy",
           .Title = income._strMainTitle,
           .SubTitle = battle == 0 ? income._strSubTitle : "",
           .Caption = Words("UI.CONFIRM.REWARD.REWARD_TITLE_OCCUPY"),
           .Of = Face::CastleIncome},
          income._Dele);
    ShowMoney(0, eCostType, 0);
    Image_RewardCoinCon->SetSprite(UIManager::instance->GetSprite_Goods(eCostType));
    Text_OccupyRewardCoin->SetText(MoneyText(iRewardCoinValue, eCostType));
    ShowPart(RewardCon, true);
    ShowPart(CoinLine, true);
    ShowPart(Image_RewardCoinCon, true);
    ShowPart(OccupyLine, true);
    if (battle != 0) Repeat(CastleClock, 0, 1, [this, battle] { ShowDaysLeft(battle); });
}
void UICon_ConfirmWin_Reward::ShowDaysLeft(uint32_t battle) {
    const uint32_t now = Game().GetTImestampNowRealTime();
    if (battle <= now) {
        CancelDelayed(CastleClock);
        Text_ConfirmTitle->SetText("");
        return;
    }
    Text_ConfirmTitle->SetColor(Color::White);
    CountDown::Write(Text_ConfirmTitle, battle - now,
                     TextColours::RichTextColor(TextColours::Awaited, TimeLeftText(battle - now, TimeForm::DDay)));
}

// News of a battle, with the time that is left in its present phase.
void UICon_ConfirmWin_Reward::SetConfirmCastleProcess(const CastleNews& news) {
    Begin({.Picture = "Icon-Occupy", .Title = news.MainTitle, .SubTitle = news.SubTitle, .Of = Face::BattleNews},
          news.Receive);
    Text_StripTitle->SetText(news.MainTitle);
    Text_StripSubTitle->SetText(news.SubTitle);
    // Each paragraph begins a line, and has no line breaks of its own, to need fewer lines.
    const List<std::string> paragraphs = Split(news.strContent, "\n\n");
    _strTime.clear();
    for (const std::string& paragraph : paragraphs)
        _strTime += (_strTime.empty() ? "" : "\n") + ReplaceAll(paragraph, "\n", " ");
    WriteText(_Text_CastleProcess, news.uTime == 0 ? _strTime : "");
    _uTime = news.uTime;
    if (_uTime != 0) Repeat(CastleClock, 0, 1, [this] { CastleTimeProcess(); });
}
void UICon_ConfirmWin_Reward::CastleTimeProcess() {
    uint32_t now = Game().GetTImestampNowRealTime();
    if (_uTime <= now) {
        CancelDelayed(CastleClock);
        WriteText(_Text_CastleProcess, "");
        return;
    }
    CountDown::Write(
        _Text_CastleProcess, _uTime - now,
        _strTime + TextColours::RichTextColor(TextColours::Awaited, TimeLeftText(_uTime - now, TimeForm::InWords)));
}

// The result of the battle between servers, with each team.
void UICon_ConfirmWin_Reward::SetConfirmWorldCastleProcess(const CastleNews& news) {
    Begin({.Picture = "Icon-Occupy", .Title = news.MainTitle, .SubTitle = news.SubTitle, .Of = Face::BattleResult},
          news.Receive);
    ShowWithBox(Text_ConfirmTitle, !news.SubTitle.empty());
    ShowWithBox(Text_RewardTitle, false);
    WriteText(_Text_WorldWinner, news.strContent);
    for (int i = 0; i < _Text_WorldMunpaName.Count(); ++i) {
        WriteText(_Text_WorldMunpaName[i], news.strTeamName.Has(i) ? ClanText(news.strTeamName[i]) : "");
        TextColours::SetTextColor(enum_TextColor::Yellow, _Text_WorldMunpaName[i]);
    }
    for (int i = 0; i < _Text_WorldMunpaHP.Count(); ++i)
        WriteText(_Text_WorldMunpaHP[i], CastleViews::Life(news.iHp.Has(i) ? news.iHp[i] : 0));
}
