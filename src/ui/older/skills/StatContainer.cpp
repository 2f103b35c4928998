#include "ui/older/skills/StatContainer.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/PkGrades.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/GameState.h"
#include "requests/NetworkMain.h"
#include "ui/character/CharInfo_Ability.h"
#include "ui/character/StatGains.h"
#include "ui/framework/UIManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/OlderItems.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

#include <numeric>
#include <span>

COMPONENT(StatContainer, Component,
          FIELDS(Button_Decision, Button_Type1_Init, Image_Char, Text_Bonus, Text_StatVolume, Text_Stat,
                 Text_BalanceStats, Text_BalanceStats_2, StatDetailUIContainer, Sums, Text_Sums, Button_Up, Button_Max),
          ACTIONS(StatVolumeChange, StatUp, StatUp_Max, StatDecision, StatInit, DetailOpen, DetailClose, ClickSums))

// The stats over which points can be spread, in the order of the page.
static constexpr struct {
    CHARACTER_STAT Stat;
    const char* Name; // the key of its text
} Kinds[] = {{CHARACTER_STAT::STR, "StatContainer.SetEachStat.585.31"},
             {CHARACTER_STAT::DEX, "StatContainer.SetEachStat.586.31"},
             {CHARACTER_STAT::WIS, "StatContainer.SetEachStat.587.31"},
             {CHARACTER_STAT::INT, "StatContainer.SetEachStat.588.31"}};

void StatContainer::StatOpen() {
    StatVolume = 1;
    ShowVolume();
    ChangeStats = {};
    ShowPoints();
    DetailOpen();
}
void StatContainer::Renew() {
    ShowPoints();
    if (IsShown(StatDetailUIContainer)) StatUpdate();
}
void StatContainer::DetailClose() {
    ShowPart(StatDetailUIContainer, false);
}

// --- Spreading points over the stats

int StatContainer::AllAddedStat() const {
    return std::accumulate(ChangeStats.begin(), ChangeStats.end(), 0);
}
int StatContainer::remainBonus() const {
    return std::max(0, Game()._PlayData->_Stat.BonusStatPoint() - AllAddedStat());
}

void StatContainer::StatVolumeChange() {
    constexpr int Most = 100;
    StatVolume = StatVolume >= Most ? 1 : StatVolume * 10;
    ShowVolume();
}
void StatContainer::ShowVolume() {
    Text_StatVolume->SetText(fmt::format("x{}", StatVolume));
}
void StatContainer::StatUp(int StatKind) {
    Spread(StatKind, std::min(StatVolume, remainBonus()));
}
void StatContainer::StatUp_Max(int StatKind) {
    Spread(StatKind, remainBonus());
}
void StatContainer::Spread(int kind, int points) {
    if (points < 1) return;
    ChangeStats.at(static_cast<size_t>(kind)) += points;
    ShowPoints();
    DetailOpen();
}

void StatContainer::ShowPoints() {
    for (int kind = 0; kind < Text_Stat.Count(); ++kind)
        Text_Stat[kind]->SetText(GameMain::GetAutoTranslate(Kinds[kind].Name) +
                                 SignedAmount(ChangeStats.at(static_cast<size_t>(kind))));
    Text_Bonus->SetText(GameMain::GetAutoTranslate("StatContainer.SetEachStat.591.27") + std::to_string(remainBonus()));
    for (const auto* buttons : {&Button_Up, &Button_Max})
        for (const Ref<Button>& button : *buttons) button->SetInteractable(remainBonus() > 0);
    SetOlderLit(Button_Type1_Init, AllAddedStat() > 0, "Button_02"); // this button takes the points back
    SetOlderLit(Button_Decision, AllAddedStat() > 0);
}

void StatContainer::StatDecision() {
    if (AllAddedStat() > 0)
        OlderQuestion(GameMain::GetAutoTranslate("StatContainer.StatDecision.632.70"),
                      {this, OnYes([this] { SendPoints(); })});
    else
        OlderNotice(GameMain::GetAutoTranslate("StatContainer.StatDecision.628.74"));
}
// The server wants all stats, also those that this page doesn't show.
void StatContainer::SendPoints() {
    const auto sum = [this](CHARACTER_STAT stat) {
        int points = Game()._PlayData->_Stat.PlayerStat(stat);
        for (size_t kind = 0; kind < ChangeStats.size(); ++kind)
            if (Kinds[kind].Stat == stat) points += ChangeStats[kind];
        return points;
    };
    Requests::Ask(
        *this, [&] { Game().networkMain->SendCharStatUp(sum, AllAddedStat()); }, [this](RequestEnd) { StatOpen(); });
}
void StatContainer::StatInit() {
    if (AllAddedStat() > 0) StatOpen();
}

// --- The panel

void StatContainer::ClickSums() {
    ShowPart(Sums, !IsShown(Sums));
    std::string lines;
    for (const auto& [stat, sum] : OlderItems::CalculateStats())
        lines += GameNames::StatName(stat) + " " + CharInfo_Ability::GetTextWithColor(sum.Worn, sum.Book, sum.Stones) +
                 GameNames::StatUnit(stat) + "\n";
    Text_Sums->SetText(lines.empty() ? Words("StatContainer.ClickSums.1.1") : lines);
}

void StatContainer::DetailOpen() {
    ShowPart(StatDetailUIContainer, true);
    ShowOlderFigure(Image_Char, *Game()._FieldObjectManage->GetMyPC());
    StatUpdate();
}

static void Write(const List<Ref<Text>>& labels, std::span<const std::string> texts) {
    for (int i = 0; i < std::min(labels.Count(), static_cast<int>(texts.size())); ++i)
        labels[i]->SetText(texts[static_cast<size_t>(i)]);
}
static std::string WithGain(const std::string& value, const std::string& gain) {
    return value + "<color=#007414>(+" + gain + ")</color>";
}

void StatContainer::StatUpdate() {
    const Stat& stat = Game()._PlayData->_Stat;
    ShowFightingStats(stat);
    ShowOtherStats(stat);
}
void StatContainer::ShowFightingStats(const Stat& stat) {
    StatGains gains;
    for (int kind = 0; kind < static_cast<int>(std::size(gains.Before)); ++kind)
        gains.Before[kind] = stat.PlayerStat(CHARACTER_STAT{kind});
    for (size_t kind = 0; kind < ChangeStats.size(); ++kind) gains.Added[ToInt(Kinds[kind].Stat)] = ChangeStats[kind];
    using enum BALANCE_POWER_PARTS32;
    const auto line = [](int64_t value, int gain) {
        return gain > 0 ? WithGain(Amount(value), std::to_string(gain)) : Amount(value);
    };
    const auto part = [&](BALANCE_POWER_PARTS32 kind) { return line(stat.GetStat32(kind), gains.Of(kind)); };
    const auto base = [&](BALANCE_POWER_PARTS32 kind, CHARACTER_STAT points) {
        return line(stat.GetStat32(kind), gains.Added[ToInt(points)]);
    };
    const std::string rows[] = {
        line(stat.MaxHp(), gains.Of(BALANCE_POWER_PARTS64::HP)),
        line(stat.MaxMp(), gains.Of(BALANCE_POWER_PARTS64::MP)),
        part(MELEE_ATTACK_POWER),
        part(RANGED_ATTACK_POWER),
        part(MELEE_ATTACK_DEFENSE),
        part(RANGED_ATTACK_DEFENSE),
        part(MAGIC_ATTACK_POWER),
        part(MAGIC_ATTACK_DEFENSE),
        PercentText(stat.AtkSpeed()),
        part(MISS),
        part(HIT),
        base(WIS, CHARACTER_STAT::WIS),
        base(STR, CHARACTER_STAT::STR),
        base(DEX, CHARACTER_STAT::DEX),
        base(CON, CHARACTER_STAT::CON),
        base(INT, CHARACTER_STAT::INT),
        base(CHA, CHARACTER_STAT::CHA),
    };
    Write(Text_BalanceStats, rows);
}
void StatContainer::ShowOtherStats(const Stat& stat) {
    using enum BALANCE_POWER_PARTS32;
    // The highest value among melee, ranged and magic.
    const auto best = [&stat](BALANCE_POWER_PARTS32 near, BALANCE_POWER_PARTS32 far, BALANCE_POWER_PARTS32 magic) {
        return std::max({stat.GetStat32(near), stat.GetStat32(far), stat.GetStat32(magic)});
    };
    const auto plus = [](int value) { return SignedAmount(std::max(value, 0)); };
    const auto percent = [](int value) { return PercentText(value); };
    const std::string rows[] = {
        plus(best(INCREASE_MELEE_ATTACK_DAMAGE, INCREASE_RANGED_ATTACK_DAMAGE, INCREASE_MAGIC_ATTACK_DAMAGE)),
        plus(best(INCREASE_MELEE_ATTACK_DAMAGE_IGNORE, INCREASE_RANGED_ATTACK_DAMAGE_IGNORE,
                  INCREASE_MAGIC_ATTACK_DAMAGE_IGNORE)),
        plus(stat.GetStat32(INCREASE_HP_RECOVERY)),
        plus(stat.GetStat32(INCREASE_MP_RECOVERY)),
        plus(stat.GetStat32(DECREASE_CONSUM_MP)),
        percent(stat.GetStat32(INCREASE_MELEE_ATTACK_DEFENSE_IGNORE)),
        percent(stat.GetStat32(INCREASE_RANGED_ATTACK_DEFENSE_IGNORE)),
        percent(stat.GetStat32(INCREASE_MAGIC_ATTACK_DEFENSE_IGNORE)),
        PkGrades::InColour(Game().Tendency()),
        "0%", // how much longer the blessing lasts: nothing changes that
        percent(stat.IncreaseGetCoin()),
        percent(stat.DecreaseWarpCost()),
        Amount(stat.GetStat32(INCREASE_WEIGHT)),
        percent(stat.IncreaseGetExp()),
    };
    Write(Text_BalanceStats_2, rows);
}
