/*
 * Lets the player plan how to spread bonus points over four stats, and shows next to the present
 * values what the plan would add. StatOpen starts an empty plan; StatUp and StatUp_Max both go
 * through Spread, which moves points from remainBonus to ChangeStats and AllAddedStat. These two
 * totals together stay equal to the bonus points that StatOpen read. Each change ends in
 * DetailOpen, whose StatUpdate recalculates the whole panel from ChangeStats.
 */
#include "ui/skills/StatContainer.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Preferences.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData.h"
#include "game/player/PlayData.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/MainUIContainer.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(StatContainer, Component,
          FIELDS(Button_Decision, Button_Type1_Init, Image_Char, Text_Bonus, Text_StatVolume, Text_Stat,
                 Text_BalanceStats, Text_BalanceStats_2, StatDetailUIContainer),
          ACTIONS(StatVolumeChange, StatUp, StatUp_Max, StatDecision, StatInit, DetailOpen, DetailClose))
COMPONENT(StatInfoListItem, Component, FIELDS(Text_Before, Text_After), ACTIONS())

static const char* const Volume = "StatVolume";

void StatContainer::StatOpen() {
    Preferences().SetInt(Volume, 1);
    Text_StatVolume->SetText("x1");
    remainBonus = Game()._PlayData->_Stat._i32BonusStatPoint;
    AllAddedStat = 0;
    ChangeStats = {};
    // Prints the counts, so the plan has to be emptied before this. The index also picks a name
    // and an entry of ChangeStats, so there can be no more than four texts.
    for (int kind = 0; kind < Text_Stat.Count(); ++kind) SetEachStat(kind);
    DetailOpen();
}
void StatContainer::DetailClose() {
    ShowPart(StatDetailUIContainer, false);
}

// --- Spreading

void StatContainer::StatVolumeChange() {
    // Steps through 1, 10 and 100 and back to 1. A stored 0 also leads to 1, while a number
    // outside the table stays as it is.
    static const std::map<int, int> next{{0, 1}, {1, 10}, {10, 100}, {100, 1}};
    const int volume = Preferences().GetInt(Volume);
    const auto found = next.find(volume);
    if (found != next.end()) Preferences().SetInt(Volume, found->second);
    Text_StatVolume->SetText(fmt::format("x{}", Preferences().GetInt(Volume)));
}
void StatContainer::StatUp(int StatKind) {
    // With a step of 100 and 37 points left, this adds 37.
    Spread(StatKind, std::min(Preferences().GetInt(Volume), remainBonus));
}
void StatContainer::StatUp_Max(int StatKind) {
    Spread(StatKind, remainBonus);
}
// Refuses only when nothing is left and doesn't limit points itself, so callers must pass no more
// than remainBonus.
void StatContainer::Spread(int kind, int points) {
    if (remainBonus < 1) return;
    ChangeStats.at(static_cast<size_t>(kind)) += points;
    AllAddedStat += points;
    remainBonus -= points;
    SetEachStat(kind);
    // Updates the gains, and also opens the panel if it was closed.
    DetailOpen();
}

void StatContainer::SetEachStat(int StatKind) {
    static constexpr std::pair<const char*, const char*> names[] = {{"StatContainer.SetEachStat.585.31", "힘 "},
                                                                    {"StatContainer.SetEachStat.586.31", "민첩 "},
                                                                    {"StatContainer.SetEachStat.587.31", "기력 "},
                                                                    {"StatContainer.SetEachStat.588.31", "지력 "}};
    const auto& [key, name] = names[StatKind];
    Text_Stat[StatKind]->SetText(GameMain::GetAutoTranslate(key, name) +
                                 std::to_string(ChangeStats.at(static_cast<size_t>(StatKind))));
    ShowRemaining();
}
void StatContainer::ShowRemaining() {
    Text_Bonus->SetText(GameMain::GetAutoTranslate("StatContainer.SetEachStat.591.27", "보너스 스탯 ") +
                        std::to_string(remainBonus));
    // Only the pictures change here. StatInit and StatDecision check AllAddedStat themselves when
    // pressed.
    Button_Type1_Init->SetSpriteName(AllAddedStat < 1 ? "Button_04" : "Button_00");
    Button_Decision->SetSpriteName(AllAddedStat < 1 ? "Button_04" : "Button_02");
}

// The server takes points from the newer window only; here a decision stays a plan.
void StatContainer::StatDecision() {
    constexpr int OnlyYes = 0, YesAndNo = 1;
    const bool hasPoints = AllAddedStat > 0;
    OlderDialog().SetConfirm(
        hasPoints ? YesAndNo : OnlyYes,
        hasPoints ? GameMain::GetAutoTranslate("StatContainer.StatDecision.632.70", "스탯을 결정합니다.")
                  : GameMain::GetAutoTranslate("StatContainer.StatDecision.628.74", "결정할 스탯이 없습니다."),
        [hasPoints](bool bConfirm) {
            // Runs when the dialog is answered, after StatDecision has returned, so hasPoints is
            // captured as a copy.
            Log::Info("{}_ConfirmRecive : {}", hasPoints ? "StatDecision" : "DecisionError",
                      bConfirm ? "True" : "False");
        },
        "baseValue", false, "baseValue");
}
void StatContainer::StatInit() {
    // Starting over reads the bonus points again and also sets the step back to 1.
    if (AllAddedStat > 0) StatOpen();
}

// --- The panel

void StatContainer::DetailOpen() {
    constexpr int FirstPicture = 19;
    ShowPart(StatDetailUIContainer, true);
    const Ref<PC> me = Game()._FieldObjectManage->GetMyPC();
    // The name joins the job, counted from 19, and the sex: job 0 with sex 1 gives "19_1_sc".
    if (Image_Char) Image_Char->SetSpriteName(fmt::format("{}_{}_sc", ToInt(me->job) + FirstPicture, ToInt(me->sex)));
    StatUpdate();
}

static std::string WithGain(const std::string& value, const std::string& gain) {
    return value + "<color=#007414>(+" + gain + ")</color>";
}

// A weapon can make its owner faster.
int StatContainer::AttackSpeedGain() const {
    constexpr int Faster = 62, Levels = 16;
    float factor = 1;
    for (const auto& [unique, place] : Game().equipedSet.Get(Game().applyingItemSet)) {
        // Only the bow's place is looked up; the others give null and are skipped. The loop ends
        // at the first item found there, whether or not it has the stat.
        const auto item = place == ItemEquipPos::bow ? Game().inventoryItems.Get(unique) : nullptr;
        if (!item) continue;
        const auto* row = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo.Get(item->index);
        const auto* values = row ? row->dicItem_Stats.Find(Faster) : nullptr;
        // The first of the values is a percentage, so 10 gives a factor of 1.1. A list of another
        // length, or a first value below 1, leaves the factor at 1.
        if (values && values->Count() == Levels && values->Get(0) >= 1)
            factor = 1 + static_cast<float>(values->Get(0)) / 100;
        break;
    }
    return TruncateToInt<int>(static_cast<float>(ChangeStats[1]) / 200 * factor) - Game().attSpeed;
}

void StatContainer::StatUpdate() {
    const GameMain& game = Game();
    const Stat& stat = game._PlayData->_Stat;
    // The same order as the names in SetEachStat, which the formulas below depend on.
    const auto [strength, agility, vigour, intellect] =
        std::array{static_cast<float>(ChangeStats[0]), static_cast<float>(ChangeStats[1]),
                   static_cast<float>(ChangeStats[2]), static_cast<float>(ChangeStats[3])};
    constexpr int AttackSpeed = 8;
    constexpr float Fastest = 35;
    // Each row pairs a present value with what the plan adds: 10 strength and 5 agility give 14 *
    // 10 + 6 * 5 = 170 health. The order is that of the texts in the window, and AttackSpeed is an
    // index into it, so a row inserted above that one has to move the constant too.
    const struct {
        int64_t Value;
        float Gain;
    } rows[] = {
        {stat._i64Hp, 14 * strength + 6 * agility},
        {stat._i64Mp, 14 * vigour + 6 * intellect},
        {game.phPower, 0.5f * strength},
        {game.phAPower, 0.46f * agility},
        {game.phDePower, 0.1f * strength + 0.05f * agility},
        {game.phADePower, 0.05f * strength + 0.1f * agility},
        {game.maPower, 0.35f * vigour + 0.3f * intellect},
        {game.maDePower, 0.05f * vigour + 0.1f * intellect},
        {game.attSpeed, 0}, // written below
        {game.evasionRate, (1.7f * agility + vigour) * 0.105f * 0.05f},
        {game.attSucRate, (1.7f * intellect + strength) * 0.105f * 0.05f},
        {game.intellect, 0.02f * intellect},
        {game.ibrave, (1.5f * strength + agility) * 0.105f},
        {game.iquickness, (1.7f * agility + vigour) * 0.105f},
        {game.isimPower, (1.5f * vigour + intellect) * 0.105f},
        {game.ibright, (1.7f * intellect + strength) * 0.105f},
        {game.icharm, (strength + agility + vigour + intellect) * 0.11f},
    };
    for (int i = 0; i < std::min(Text_BalanceStats.Count(), static_cast<int>(std::size(rows))); ++i) {
        std::string text = FormatNumber(rows[i].Value, "#,##0");
        // Fractions are dropped, so 5 strength shows +2 for phPower, and a single point shows no
        // gain there.
        const int gain = TruncateToInt<int>(rows[i].Gain);
        if (i == AttackSpeed) {
            // Shows speed as a share of Fastest, at most 100%: 7 of 35 is 20%.
            const auto part = [](int speed) { return std::min(static_cast<float>(speed) / Fastest, 1.f); };
            text = FormatNumber(part(game.attSpeed), "P2");
            // One whole point is already about 2.9%, so this hides just zero and negative gains.
            if (const float faster = part(AttackSpeedGain()); faster >= 0.01f)
                text = WithGain(text, FormatNumber(faster, "P2"));
        } else if (gain > 0) {
            text = WithGain(text, std::to_string(gain));
        }
        Text_BalanceStats[i]->SetText(text);
    }

    const auto number = [](int value) { return FormatNumber(value, "#,##0"); };
    // Joins a fixed and a percentage bonus: 5 and 10 give "+5, +10%", 10 percent alone gives
    // "+10%". Parts that are zero or negative are left out, and "0" stands when both are.
    const auto both = [&](int value, int percent) {
        std::string text = value > 0 ? "+" + number(value) : "";
        if (percent > 0) text += (text.empty() ? "+" : ", +") + number(percent) + "%";
        return text.empty() ? "0" : text;
    };
    // Matched to the texts by position, and Tendency below is the index of its row, so both have
    // to change together.
    const std::string others[] = {
        both(game.iincreaseDamage, game.iincreaseDamage_Per),
        both(game.idecreaseDamage, game.idecreaseDamage_Per),
        both(game.iincreaseHpRecovery, game.iincreaseHpRecovery_Per),
        both(game.iincreaseMpRecovery, game.iincreaseMpRecovery_Per),
        both(game.idecreaseConsumMp, game.idecreaseConsumMp_Per),
        number(game.iphDefIgnore_Per) + "%",
        number(game.iphADefIgnore_Per) + "%",
        number(game.imaDefIgnore_Per) + "%",
        number(Game().Tendency()),
        number(game.idecreaseConsumDangun) + "%",
        number(game.iincreaseGetCoin) + "%",
        number(game.idecreaseWarpCost) + "%",
        number(game.iincreaseInvenWhight),
        number(game.iincreaseGetExp) + "%",
    };
    constexpr int Tendency = 8;
    for (int i = 0; i < std::min(Text_BalanceStats_2.Count(), static_cast<int>(std::size(others))); ++i)
        Text_BalanceStats_2[i]->SetText(others[i]);
    // The window may have fewer texts than there are rows, so the place is checked before it is
    // coloured.
    if (Text_BalanceStats_2.Has(Tendency))
        Text_BalanceStats_2[Tendency]->SetColor(MainUIContainer::GetTendencyColor(Game().Tendency(), false));
}
