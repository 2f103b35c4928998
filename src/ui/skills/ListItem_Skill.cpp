/*
 * Draws one skill in a list: its picture, how to learn it, its dot, up to three covers for cooling
 * down and a pulsing gauge. SetSkill comes first, since the texts, the dot and the button work
 * from the SkillIndex it stores, while Set_SkillCool is given its skill directly. Covers and gauge
 * are moved by routines whose handles the row keeps, and earlier ones are stopped before new ones
 * start. Presses are handed on to the surrounding window or to the one for upgrades.
 */
#include "ui/skills/ListItem_Skill.h"

#include "engine/Clock.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "game/state/NewSkills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillTeaching.h"
#include "tables/quests/Sellers.h"
#include "ui/framework/CoolDown.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/skills/UICon_SkillUpgrade.h"

COMPONENT(ListItem_Skill, ListItem,
          FIELDS(TextSkillName, TextSkillExplain, _Obj_MaxLevel, _Obj_NonHasSkill, _Text_NonHasSkill, Text_HowToLearn,
                 ImageSkillICon, _Slider_Exp, _SkillUpEff, Obj_Training, _Image_CoolTime_Own, _Image_CoolTime_Type,
                 _Image_CoolTime_Whole, _image_Badge, Need255),
          ACTIONS(ClickListItem, CLickBtn))

using Kind = enum_UICon;

// --- Cooling down

float ListItem_Skill::CoolTimeData::GetRemainTimePer() const {
    const float left = std::max(0.f, _fEndTime - Clock::RealTime());
    // The part still left, not the part gone: 3 seconds left of 12 give 0.25. Without a known
    // length the cover stays full until the end time and then drops to 0, which also avoids
    // dividing by zero.
    if (_fOriginTime > 0) return left / _fOriginTime;
    return left > 0 ? 1.f : 0.f;
}

void ListItem_Skill::Set_SkillCool(int i32SkillIndex) {
    // Done before any check, so that a row reused for a skill that isn't learned or isn't cooling
    // down loses the covers of the previous one.
    Off_SkillCool_Image();
    const _TextData_SKillInfo_New* learned = HeldSkills::Row(i32SkillIndex);
    // A row that is hidden in the hierarchy starts no routines, so this has to be called again
    // once it is visible.
    if (!learned || !Object().ActiveInHierarchy()) return;
    const HeldSkills::CoolDowns waits = HeldSkills::CoolDownsOf(i32SkillIndex);
    // The cover counts from the usual length, so it begins smaller if items shorten the cool-down.
    _CoolTimeCon_Own.SetCool(waits.Own.End, static_cast<float>(learned->PauseMs()) / 1000);
    _CoolTimeCon_Type.SetCool(waits.Kind.End, waits.Kind.Length);
    _CoolTimeCon_Whole.SetCool(waits.Whole.End, waits.Whole.Length);
    for (const Overlay& each : Overlays())
        if (each.Cover && each.Time.GetRemainTimePer() > 0) Start(each.Running, Ie__CoolTime(&each.Time, each.Cover));
}

// The time is read through the pointer at each step, so the data must outlive the routine. The
// overlay is taken by value, because a reference could be gone once the routine has first waited.
Routine ListItem_Skill::Ie__CoolTime(const CoolTimeData* cool, Ref<Image> overlay) {
    overlay->Object().SetActive(true);
    overlay->SetFillMethod(Image::Fill::Counterclockwise);
    while (cool->GetRemainTimePer() > 0) {
        FillCover(overlay, cool->GetRemainTimePer(), 1);
        co_await NextFixedStep();
    }
    overlay->Object().SetActive(false);
    // The loop ends with the last drawn part still on the cover, so it is emptied here.
    FillCover(overlay, 0, 1);
}

void ListItem_Skill::Off_SkillCool_Image() {
    for (const Overlay& each : Overlays()) {
        Stop(each.Running);
        each.Running = nullptr;
        ShowPart(each.Cover, false);
    }
}

void ListItem_Skill::Disabled() {
    Off_SkillCool_Image();
    ShowPart(_SkillUpEff, false);
}

// --- Other marks

// How the skill is learned: from a level on, from a teacher or from a book.
static std::string HowToLearn(int skill) {
    // The order decides the text: a gift wins over a book, a book over a level, and only a skill
    // that costs coins is described as taught by a teacher.
    const SkillTerms terms = TextData_SkillTeaching::Table().For(skill);
    if (terms.Gift != 0) return Words("UI.SKILL.GIFT." + ToText(terms.Gift));
    if (terms.TakesBook) { // no teacher is needed
        const std::string seller = SellerOf(TextData_SkillTeaching::BookOf(skill));
        return seller.empty() ? Words("UI.SKILL.BY.BOOK")
                              : GameMain::GetTranslationFile("UI.SKILL.BY.BOOK.SOLD", "<NPC>", seller);
    }
    if (terms.Coins == 0)
        return GameMain::GetTranslationFile("UI.SKILL.BY.LEVEL", "<LEVEL>", NeededLevelText(terms.Level));
    // Collects the teacher's terms. Level 1 is no condition worth naming, and an earlier skill is
    // named only if the table has it. Coins are added in any case, as a cost of 0 has already
    // returned above, so the list is never empty. Level 30 with no earlier skill gives two terms,
    // the level and the coins.
    const auto* before = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(terms.Before);
    List<std::string> asked;
    if (terms.Level > 1)
        asked.Add(GameMain::GetTranslationFile("UI.SKILL.TEACHER.LEVEL", "<LEVEL>", NeededLevelText(terms.Level)));
    if (terms.Before != 0 && before)
        asked.Add(GameMain::GetTranslationFile("UI.SKILL.TEACHER.BEFORE", "<SKILL>", before->Skill_Name));
    asked.Add(GameMain::GetTranslationFile("UI.SKILL.TEACHER.COINS", "<COINS>",
                                           PriceLook::CostText(terms.Coins, enum_CostType::Coin)));
    return ReplaceAll(Words("UI.SKILL.TEACHER"), "<TERMS>", ListText(asked));
}
void ListItem_Skill::SetSkill(int skill, int level) {
    SkillIndex = DataKey = skill;
    SkillLevel = level;
    ShowSkillPicture(ImageSkillICon, skill);
}
void ListItem_Skill::SetSkillText() {
    WriteText(_Text_NonHasSkill,
              HeldSkills::InWordsOfOwnClass(GameMain::GetAutoTranslate("ListItem_Skill.SetSkillText.80.42"),
                                            GameMain::GetAutoTranslate("ListItem_Skill.SetSkillText.85.42"),
                                            GameMain::GetAutoTranslate("ListItem_Skill.SetSkillText.88.42")));
    // A learned skill gets an empty text, which also clears what a reused row said before.
    WriteText(Text_HowToLearn, HeldSkills::Find(SkillIndex) ? "" : HowToLearn(SkillIndex));
}

void ListItem_Skill::SetBadge() {
    ShowPart(_image_Badge, NewSkills::HasDot(SkillIndex));
}

// Empties the row for reuse: index -1 stands for no skill, and the routines are stopped before the
// object is hidden.
void ListItem_Skill::ToNull() {
    SetSkill(-1, 0);
    StopLerpColor();
    Off_SkillCool_Image();
    Object().SetActive(false);
}

void ListItem_Skill::ColorCor(const Color& SColor, const Color& EColor, float smoothness, float duration) {
    // Two pulses at once would overwrite each other's colour at every step, so the old one ends
    // first.
    StopLerpColor();
    Start(_IE_GaugeColorChg, LerpColor(SColor, EColor, smoothness, duration));
}
void ListItem_Skill::StopLerpColor() {
    Stop(_IE_GaugeColorChg);
    _IE_GaugeColorChg = nullptr;
}
// Moves the gauge's colour from `from` to `to` and back, until the routine is stopped.
Routine ListItem_Skill::LerpColor(Color from, Color to, float smoothness, float duration) {
    // The smoothness is the pause between steps in seconds and the duration the time for one way;
    // both must be above zero. With 0.02 and 1 the step is 0.02, so one way takes 50 steps. With
    // Need255 the colours are given from 0 to 255 and are divided down to 0 to 1.
    const float scale = Need255 ? 255 : 1, step = smoothness / duration;
    const Ref<Image> bar = _Slider_Exp && _Slider_Exp->Fill ? _Slider_Exp->Fill->GetComponent<Image>() : nullptr;
    float move = step;
    for (float progress = 0;; progress += move) {
        // Progress may overshoot the ends, hence the clamp. With a step of 0.4 it runs 0, 0.4,
        // 0.8, 1.2, is drawn as 1 there, and turns back to 0.8.
        const Color now = Color::Lerp(from, to, Clamp01(progress));
        if (bar) bar->SetColor({now.R / scale, now.G / scale, now.B / scale, now.A / scale});
        // The direction is set outright at each end, not flipped, so a value that is still past
        // the end can't turn it round twice.
        if (progress >= 1) move = -step;
        if (progress <= 0) move = step;
        co_await Seconds(smoothness);
    }
}

// --- Presses

void ListItem_Skill::ClickListItem() {
    // Outside a UICon window the press does nothing.
    if (const auto window = Object().GetComponentInParent<UICon>()) window->ClickListItem(&Object());
}

void ListItem_Skill::CLickBtn() {
    UIManager& windows = *UIManager::instance;
    const auto find = [] { return UIManager::instance->Find<UICon_SkillUpgrade>(Kind::UICon_SkillUpgrade); };
    // An open window is switched to this skill at once instead of being opened again.
    if (windows.CheckUIActive(Kind::UICon_SkillUpgrade)) return find()->Choose(SkillIndex);
    // The skill is copied into the callback, since the row may show another one by the time the
    // window is ready. The window is looked up only then, and nothing is chosen if it isn't found.
    windows.UIOpen(Kind::UICon_SkillUpgrade, [find, skill = SkillIndex](Kind) {
        if (const auto window = find()) window->Choose(skill);
    });
}
