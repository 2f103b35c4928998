/*
 * Lets the player spread unspent bonus points over four base stats and shows in a panel what they
 * would bring. A press changes only ChangeStats, a local tally; the server hears of it after the
 * player has confirmed, and then it gets new totals rather than the additions. Each change of the
 * tally is followed by ShowPoints, which redraws numbers and buttons, and by StatUpdate, which
 * works the gains into the panel. When the request ends, StatOpen starts again from an empty
 * tally.
 */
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
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/GameState.h"
#include "requests/NetworkMain.h"
#include "ui/character/CharInfo_Ability.h"
#include "ui/character/StatGains.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/OlderItems.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

#include <numeric>

COMPONENT(StatContainer, Component,
          FIELDS(Button_Decision, Button_Type1_Init, Image_Char, Text_Bonus, Text_StatVolume, Text_Stat,
                 Text_BalanceStats, Text_BalanceStats_2, StatDetailUIContainer, Sums, Text_Sums, Button_Up, Button_Max),
          ACTIONS(StatVolumeChange, StatUp, StatUp_Max, StatDecision, StatInit, DetailOpen, DetailClose, ClickSums))

// The stats over which points can be spread, in the order of the page.
static constexpr struct {
    // An entry's position is the StatKind that also indexes ChangeStats and Text_Stat, so all
    // three have to keep the same order.
    CHARACTER_STAT Stat;
    const char* Name; // the key of its text
} Kinds[] = {{CHARACTER_STAT::STR, "StatContainer.SetEachStat.585.31"},
             {CHARACTER_STAT::DEX, "StatContainer.SetEachStat.586.31"},
             {CHARACTER_STAT::WIS, "StatContainer.SetEachStat.587.31"},
             {CHARACTER_STAT::INT, "StatContainer.SetEachStat.588.31"}};

void StatContainer::StatOpen() {
    StatVolume = 1;
    ShowVolume();
    // Emptied before ShowPoints and DetailOpen, because both read the tally for what they draw.
    ChangeStats = {};
    ShowPoints();
    DetailOpen();
}
void StatContainer::Renew() {
    ShowPoints();
    // A hidden panel is left alone, since DetailOpen fills it anyway when it is shown again.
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
    // The player's bonus still includes the points that are spread here: with 10 in the bonus and
    // 3 and 4 spread, 3 are left. The floor of 0 matters after Renew, which keeps the spread
    // points even if the bonus has become smaller than their sum.
    return std::max(0, Game()._PlayData->_Stat.BonusStatPoint() - AllAddedStat());
}

void StatContainer::StatVolumeChange() {
    constexpr int Most = 100;
    // 1 and 10 are below Most and are multiplied; 100 isn't, and goes back to 1.
    StatVolume = StatVolume >= Most ? 1 : StatVolume * 10;
    ShowVolume();
}
void StatContainer::ShowVolume() {
    Text_StatVolume->SetText(TimesOver(StatVolume, "x"));
}
void StatContainer::StatUp(int StatKind) {
    // The last press may spread less than the chosen volume: at 100 with 37 points left, it
    // spreads 37.
    Spread(StatKind, std::min(StatVolume, remainBonus()));
}
void StatContainer::StatUp_Max(int StatKind) {
    Spread(StatKind, remainBonus());
}
void StatContainer::Spread(int kind, int points) {
    // With nothing left, a press changes nothing and doesn't open the panel either.
    if (points < 1) return;
    // A negative kind becomes a huge index in the cast, so at() throws for it just as for one
    // above 3.
    ChangeStats.at(static_cast<size_t>(kind)) += points;
    ShowPoints();
    DetailOpen();
}

void StatContainer::ShowPoints() {
    // The layout decides the number of rounds, so it may have at most as many texts as Kinds has
    // entries.
    for (int kind = 0; kind < Text_Stat.Count(); ++kind)
        Text_Stat[kind]->SetText(GameMain::GetAutoTranslate(Kinds[kind].Name) +
                                 StatInColumn(ChangeStats.at(static_cast<size_t>(kind))));
    Text_Bonus->SetText(GameMain::GetAutoTranslate("StatContainer.SetEachStat.591.27") +
                        UnspentPointsText(remainBonus()));
    // Spreading the last point disables the buttons of both lists; taking the points back enables
    // them again.
    for (const auto* buttons : {&Button_Up, &Button_Max})
        for (const Ref<Button>& button : *buttons) button->SetInteractable(remainBonus() > 0);
    SetLit(Button_Type1_Init, AllAddedStat() > 0); // this button takes the points back
    SetLit(Button_Decision, AllAddedStat() > 0);
    if (const auto badges = OlderBadges()) badges->CheckPoints();
}

void StatContainer::StatDecision() {
    // The points are sent only from the answer yes. Until then the tally stays as it is, so the
    // player can go on spreading after a no.
    if (AllAddedStat() > 0)
        OlderQuestion(GameMain::GetAutoTranslate("StatContainer.StatDecision.632.70"),
                      {this, OnYes([this] { SendPoints(); })});
    else
        OlderNotice(GameMain::GetAutoTranslate("StatContainer.StatDecision.628.74"));
}
// The server wants all stats, also those that this page doesn't show.
void StatContainer::SendPoints() {
    // Gives the new total of a stat: with a strength of 20 and 5 points spread over it, 25. A stat
    // without an entry in Kinds keeps its present value.
    const auto sum = [this](CHARACTER_STAT stat) {
        int points = Game()._PlayData->_Stat.PlayerStat(stat);
        for (size_t kind = 0; kind < ChangeStats.size(); ++kind)
            if (Kinds[kind].Stat == stat) points += ChangeStats[kind];
        return points;
    };
    // The handler doesn't look at how the request ended. The tally is dropped either way, and the
    // page starts again from the values that the player's data has by then.
    Requests::Ask(
        *this, [&] { Game().networkMain->SendCharStatUp(sum, AllAddedStat()); }, [this](RequestEnd) { StatOpen(); });
}
void StatContainer::StatInit() {
    // Going through StatOpen also sets the volume back to 1 and opens the panel. Without spread
    // points the press does nothing.
    if (AllAddedStat() > 0) StatOpen();
}

// --- The panel

void StatContainer::ClickSums() {
    // The text below is built on each press, also on the one that hides the part, so it is current
    // whenever the part appears.
    ShowPart(Sums, !IsShown(Sums));
    std::string lines;
    for (const auto& [stat, sum] : OlderItems::CalculateStats())
        lines += GameNames::StatName(stat) + " " + CharInfo_Ability::GetTextWithColor(sum.Worn, sum.Book, sum.Stones) +
                 GameNames::StatUnit(stat) + "\n";
    Text_Sums->SetText(lines.empty() ? Words("StatContainer.ClickSums.1.1") : lines);
}

// Spread calls this too, so a closed panel comes back with the next point. The player's character
// has to exist, as it is dereferenced for the figure.
void StatContainer::DetailOpen() {
    ShowPart(StatDetailUIContainer, true);
    ShowOlderFigure(Image_Char, *OwnCharacter());
    StatUpdate();
}

// gain: what the spread points would add
static std::string WithGain(const std::string& value, const std::string& gain) {
    constexpr const char* Green = "#007414";
    return value + TextColours::RichTextColor(Green, "(+" + gain + ")");
}

void StatContainer::StatUpdate() {
    const Stat& stat = Game()._PlayData->_Stat;
    ShowFightingStats(stat);
    ShowOtherStats(stat);
}
void StatContainer::ShowFightingStats(const Stat& stat) {
    // StatGains takes the present stats and the added points, both indexed by CHARACTER_STAT, and
    // Of then gives the gain for one fighting value.
    StatGains gains;
    for (int which = 0; which < static_cast<int>(std::size(gains.Before)); ++which)
        gains.Before[which] = stat.PlayerStat(CHARACTER_STAT{which});
    // ChangeStats is in the order of the page, Added in that of the enum; Kinds translates between
    // them.
    for (size_t kind = 0; kind < ChangeStats.size(); ++kind) gains.Added[ToInt(Kinds[kind].Stat)] = ChangeStats[kind];
    using enum BALANCE_POWER_PARTS32;
    const auto show = [this](Line line, int64_t value, int gain) {
        // Without a gain the plain number stands alone. With a gain of 5, a green (+5) follows it.
        Text_BalanceStats[line]->SetText(gain > 0 ? WithGain(StatNumber(value), StatNumber(gain, StatDigits::Plain))
                                                  : StatNumber(value));
    };
    const auto part = [&](Line line, BALANCE_POWER_PARTS32 kind) { show(line, stat.GetStat32(kind), gains.Of(kind)); };
    // A base stat grows by just the points spread over it, so its gain is read from Added and not
    // worked out by Of.
    const auto base = [&](Line line, BALANCE_POWER_PARTS32 kind, CHARACTER_STAT points) {
        show(line, stat.GetStat32(kind), gains.Added[ToInt(points)]);
    };
    // Life and energy belong to the 64-bit values, which part can't look up.
    show(Life, stat.MaxHp(), gains.Of(BALANCE_POWER_PARTS64::HP));
    show(Energy, stat.MaxMp(), gains.Of(BALANCE_POWER_PARTS64::MP));
    part(MeleeAttack, MELEE_ATTACK_POWER);
    part(RangedAttack, RANGED_ATTACK_POWER);
    part(MeleeDefence, MELEE_ATTACK_DEFENSE);
    part(RangedDefence, RANGED_ATTACK_DEFENSE);
    part(MagicAttack, MAGIC_ATTACK_POWER);
    part(MagicDefence, MAGIC_ATTACK_DEFENSE);
    // Shown as a percentage and without a gain, so it bypasses show.
    Text_BalanceStats[AttackSpeed]->SetText(PercentText(stat.AtkSpeed()));
    part(Evasion, MISS);
    part(Accuracy, HIT);
    base(Vigour, WIS, CHARACTER_STAT::WIS);
    base(Strength, STR, CHARACTER_STAT::STR);
    base(Agility, DEX, CHARACTER_STAT::DEX);
    // CON and CHA have no entry in Kinds, so this page spreads no points over them.
    base(Constitution, CON, CHARACTER_STAT::CON);
    base(Intellect, INT, CHARACTER_STAT::INT);
    base(Charm, CHA, CHARACTER_STAT::CHA);
}
void StatContainer::ShowOtherStats(const Stat& stat) {
    using enum BALANCE_POWER_PARTS32;
    const auto write = [this](OtherLine line, const std::string& text) { Text_BalanceStats_2[line]->SetText(text); };
    // A negative value is shown as 0 here, while percent passes its value on unchanged.
    const auto plus = [&write](OtherLine line, int value) { write(line, StatInColumn(std::max(value, 0))); };
    const auto percent = [&write](OtherLine line, int value) { write(line, PercentText(value)); };
    // The highest value among melee, ranged and magic.
    const auto best = [&stat](BALANCE_POWER_PARTS32 near, BALANCE_POWER_PARTS32 far, BALANCE_POWER_PARTS32 magic) {
        return std::max({stat.GetStat32(near), stat.GetStat32(far), stat.GetStat32(magic)});
    };
    // One line stands for three values: with 3 for melee, 7 for ranged and 5 for magic, it shows
    // 7.
    plus(MoreDamage, best(INCREASE_MELEE_ATTACK_DAMAGE, INCREASE_RANGED_ATTACK_DAMAGE, INCREASE_MAGIC_ATTACK_DAMAGE));
    plus(LessDamage, best(INCREASE_MELEE_ATTACK_DAMAGE_IGNORE, INCREASE_RANGED_ATTACK_DAMAGE_IGNORE,
                          INCREASE_MAGIC_ATTACK_DAMAGE_IGNORE));
    plus(LifeRecovery, stat.GetStat32(INCREASE_HP_RECOVERY));
    plus(EnergyRecovery, stat.GetStat32(INCREASE_MP_RECOVERY));
    plus(LessEnergyUsed, stat.GetStat32(DECREASE_CONSUM_MP));
    percent(MeleeDefenceIgnored, stat.GetStat32(INCREASE_MELEE_ATTACK_DEFENSE_IGNORE));
    percent(RangedDefenceIgnored, stat.GetStat32(INCREASE_RANGED_ATTACK_DEFENSE_IGNORE));
    percent(MagicDefenceIgnored, stat.GetStat32(INCREASE_MAGIC_ATTACK_DEFENSE_IGNORE));
    write(Tendency, PkGrades::InColour(Game().Tendency()));
    percent(LongerBlessing, 0); // nothing changes how long the blessing lasts
    percent(MoreCoins, stat.IncreaseGetCoin());
    percent(CheaperWarps, stat.DecreaseWarpCost());
    write(WeightLimit, Amount(stat.GetStat32(INCREASE_WEIGHT)));
    percent(MoreExp, stat.IncreaseGetExp());
}
