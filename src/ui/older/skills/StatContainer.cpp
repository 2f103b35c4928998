#include "ui/older/skills/StatContainer.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/Preferences.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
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
#include "ui/older/screen/MainUIContainer.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(StatContainer, Component,
          FIELDS(Button_Decision, Button_Type1_Init, Image_Char, Text_Bonus, Text_StatVolume, Text_Stat,
                 Text_BalanceStats, Text_BalanceStats_2, StatDetailUIContainer, Sums, Text_Sums, Button_Up, Button_Max),
          ACTIONS(StatVolumeChange, StatUp, StatUp_Max, StatDecision, StatInit, DetailOpen, DetailClose, ClickSums))
COMPONENT(StatInfoListItem, Component, FIELDS(Text_Before, Text_After), ACTIONS())

static const char* const Volume = "StatVolume";
static constexpr CHARACTER_STAT Kinds[] = {CHARACTER_STAT::STR, CHARACTER_STAT::DEX, CHARACTER_STAT::WIS,
                                           CHARACTER_STAT::INT};

void StatContainer::StatOpen() {
    Preferences().SetInt(Volume, 1);
    Text_StatVolume->SetText("x1");
    remainBonus = Game()._PlayData->_Stat._i32BonusStatPoint;
    AllAddedStat = 0;
    ChangeStats = {};
    for (int kind = 0; kind < Text_Stat.Count(); ++kind) SetEachStat(kind);
    DetailOpen();
}
void StatContainer::Renew() {
    remainBonus = std::max(0, Game()._PlayData->_Stat._i32BonusStatPoint - AllAddedStat);
    ShowRemaining();
    if (IsShown(StatDetailUIContainer)) StatUpdate();
}
void StatContainer::DetailClose() {
    ShowPart(StatDetailUIContainer, false);
}

// --- Spreading points over the stats

void StatContainer::StatVolumeChange() {
    constexpr int Most = 100;
    const int volume = Preferences().GetInt(Volume);
    Preferences().SetInt(Volume, volume < 1 || volume >= Most ? 1 : volume * 10);
    Text_StatVolume->SetText(fmt::format("x{}", Preferences().GetInt(Volume)));
}
void StatContainer::StatUp(int StatKind) {
    Spread(StatKind, std::min(Preferences().GetInt(Volume), remainBonus));
}
void StatContainer::StatUp_Max(int StatKind) {
    Spread(StatKind, remainBonus);
}
void StatContainer::Spread(int kind, int points) {
    if (remainBonus < 1) return;
    ChangeStats.at(static_cast<size_t>(kind)) += points;
    AllAddedStat += points;
    remainBonus -= points;
    SetEachStat(kind);
    DetailOpen();
}

void StatContainer::SetEachStat(int StatKind) {
    static constexpr const char* names[] = {"StatContainer.SetEachStat.585.31", "StatContainer.SetEachStat.586.31",
                                            "StatContainer.SetEachStat.587.31", "StatContainer.SetEachStat.588.31"};
    const int added = ChangeStats.at(static_cast<size_t>(StatKind));
    Text_Stat[StatKind]->SetText(GameMain::GetAutoTranslate(names[StatKind]) + SignedAmount(added));
    ShowRemaining();
}
void StatContainer::ShowRemaining() {
    Text_Bonus->SetText(GameMain::GetAutoTranslate("StatContainer.SetEachStat.591.27") + std::to_string(remainBonus));
    for (const auto* buttons : {&Button_Up, &Button_Max})
        for (const Ref<Button>& button : *buttons) button->SetInteractable(remainBonus > 0);
    SetOlderLit(Button_Type1_Init, AllAddedStat > 0, "Button_02"); // this button takes the points back
    SetOlderLit(Button_Decision, AllAddedStat > 0);
}

void StatContainer::StatDecision() {
    if (AllAddedStat > 0)
        OlderQuestion(GameMain::GetAutoTranslate("StatContainer.StatDecision.632.70"),
                      {this, &StatContainer::SendPoints});
    else
        OlderNotice(GameMain::GetAutoTranslate("StatContainer.StatDecision.628.74"));
}
// The server wants all stats, also those that this page doesn't show.
void StatContainer::SendPoints() {
    using enum CHARACTER_STAT;
    const auto sum = [this](CHARACTER_STAT stat) {
        int points = Game()._PlayData->_Stat._PlayerStat.Get(stat);
        for (size_t kind = 0; kind < ChangeStats.size(); ++kind)
            if (Kinds[kind] == stat) points += ChangeStats[kind];
        return points;
    };
    Requests::Ask(
        *this,
        [&] {
            Game().networkMain->SendCharStatUp(sum(STR), sum(DEX), sum(INT), sum(CON), sum(WIS), sum(CHA),
                                               AllAddedStat);
        },
        [this](RequestEnd) { StatOpen(); });
}
void StatContainer::StatInit() {
    if (AllAddedStat > 0) StatOpen();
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

static std::string WithGain(const std::string& value, const std::string& gain) {
    return value + "<color=#007414>(+" + gain + ")</color>";
}

// The attack speed as a part of the fastest. The spread points are taken for a speed of their own, so a gain is shown
// only once that exceeds the present speed.
std::string StatContainer::AttackSpeed() const {
    constexpr int Agility = 1, PointsForSpeed = 200;
    constexpr float Fastest = 35, Least = 0.01f;
    const auto share = [](int speed) { return std::clamp(static_cast<float>(speed) / Fastest, 0.f, 1.f); };
    const int speed = Game()._PlayData->_Stat.AtkSpeed();
    const std::string text = FormatNumber(share(speed), "P2");
    const float gain = share(ChangeStats[Agility] / PointsForSpeed - speed);
    return gain >= Least ? WithGain(text, FormatNumber(gain, "P2")) : text;
}

void StatContainer::StatUpdate() {
    const Stat& stat = Game()._PlayData->_Stat;
    ShowFightingStats(stat);
    ShowOtherStats(stat);
}
void StatContainer::ShowFightingStats(const Stat& stat) {
    StatGains gains;
    for (int kind = 0; kind < static_cast<int>(std::size(gains.Before)); ++kind)
        gains.Before[kind] = stat._PlayerStat.Get(CHARACTER_STAT{kind});
    for (size_t kind = 0; kind < ChangeStats.size(); ++kind) gains.Added[ToInt(Kinds[kind])] = ChangeStats[kind];
    using enum BALANCE_POWER_PARTS32;
    const auto line = [](int64_t value, int gain) {
        return gain > 0 ? WithGain(Amount(value), std::to_string(gain)) : Amount(value);
    };
    const auto part = [&](BALANCE_POWER_PARTS32 kind) { return line(stat.GetStat32(kind), gains.Of(kind)); };
    const auto base = [&](BALANCE_POWER_PARTS32 kind, CHARACTER_STAT points) {
        return line(stat.GetStat32(kind), gains.Added[ToInt(points)]);
    };
    const std::string rows[] = {
        line(stat._i64Hp, gains.Of(BALANCE_POWER_PARTS64::HP)),
        line(stat._i64Mp, gains.Of(BALANCE_POWER_PARTS64::MP)),
        part(MELEE_ATTACK_POWER),
        part(RANGED_ATTACK_POWER),
        part(MELEE_ATTACK_DEFENSE),
        part(RANGED_ATTACK_DEFENSE),
        part(MAGIC_ATTACK_POWER),
        part(MAGIC_ATTACK_DEFENSE),
        AttackSpeed(),
        part(MISS),
        part(HIT),
        base(WIS, CHARACTER_STAT::WIS),
        base(STR, CHARACTER_STAT::STR),
        base(DEX, CHARACTER_STAT::DEX),
        base(CON, CHARACTER_STAT::CON),
        base(INT, CHARACTER_STAT::INT),
        base(CHA, CHARACTER_STAT::CHA),
    };
    for (int i = 0; i < std::min(Text_BalanceStats.Count(), static_cast<int>(std::size(rows))); ++i)
        Text_BalanceStats[i]->SetText(rows[i]);
}
void StatContainer::ShowOtherStats(const Stat& stat) {
    using enum BALANCE_POWER_PARTS32;
    const auto number = [](int value) { return Amount(value); };
    // The highest value among melee, ranged and magic.
    const auto best = [&stat](BALANCE_POWER_PARTS32 near, BALANCE_POWER_PARTS32 far, BALANCE_POWER_PARTS32 magic) {
        return std::max({stat.GetStat32(near), stat.GetStat32(far), stat.GetStat32(magic)});
    };
    const auto plus = [](int value) { return SignedAmount(std::max(value, 0)); };
    int place = 0;
    const auto show = [&](const std::string& text) -> Ref<Text> {
        const Ref<Text> label = Text_BalanceStats_2.Has(place) ? Text_BalanceStats_2[place] : nullptr;
        ++place;
        if (label) label->SetText(text);
        return label;
    };
    show(plus(best(INCREASE_MELEE_ATTACK_DAMAGE, INCREASE_RANGED_ATTACK_DAMAGE, INCREASE_MAGIC_ATTACK_DAMAGE)));
    show(plus(best(INCREASE_MELEE_ATTACK_DAMAGE_IGNORE, INCREASE_RANGED_ATTACK_DAMAGE_IGNORE,
                   INCREASE_MAGIC_ATTACK_DAMAGE_IGNORE)));
    show(plus(stat.GetStat32(INCREASE_HP_RECOVERY)));
    show(plus(stat.GetStat32(INCREASE_MP_RECOVERY)));
    show(plus(stat.GetStat32(DECREASE_CONSUM_MP)));
    show(number(stat.GetStat32(INCREASE_MELEE_ATTACK_DEFENSE_IGNORE)) + "%");
    show(number(stat.GetStat32(INCREASE_RANGED_ATTACK_DEFENSE_IGNORE)) + "%");
    show(number(stat.GetStat32(INCREASE_MAGIC_ATTACK_DEFENSE_IGNORE)) + "%");
    if (const Ref<Text> tendency = show(PkGrades::HyulgaekGrade(Game().Tendency())))
        tendency->SetColor(MainUIContainer::GetTendencyColor(Game().Tendency()));
    show("0%"); // how much longer the blessing lasts: nothing changes that
    show(number(stat._i16IncreaseGetCoin_Per) + "%");
    show(number(stat._i16DecreaseWarpCost_Per) + "%");
    show(number(stat.GetStat32(INCREASE_WEIGHT)));
    show(number(stat._i16IncreaseGetExp_Per) + "%");
}
