/*
 * Draws gems and passes presses on. Places, page buttons and list rows keep their owner and, where
 * needed, their index, and hand a click to that owner without acting on it themselves. The two
 * panels instead receive a GemAnswers when they open: its functions decide both which buttons are
 * visible and what they do. Begin must therefore run before a panel shows its own buttons, and
 * Close drops the functions again.
 */
#include "ui/stones/GemWidgets.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/Words.h"
#include "tables/items/TextData_Gem.h"
#include "ui/framework/UIManager.h"
#include "ui/items/GradeGlow.h"
#include "ui/stones/Control_Gem_Equip.h"
#include "ui/stones/GemTexts.h"
#include "ui/stones/UICon_Gem.h"

COMPONENT(GemIcon, Component, FIELDS(Image_Gem, Image_Bg, Image_BgEff, Image_Lock, Text_Name), ACTIONS())
OPTIONAL(GemIcon, Text_Name)
COMPONENT(EquipSlot_Gem, Component, FIELDS(gemIcon), ACTIONS(OnClick))
COMPONENT(GemPageButton, Component, FIELDS(Obj_PageBg, Text_Page), ACTIONS(OnClick))
COMPONENT(ListItem_Gem, ListItem, FIELDS(gemIcon, Obj_Badge, Obj_Check, Obj_Equipped, Obj_Center, Text_Center),
          ACTIONS(OnClick))
COMPONENT(GemPanel, Component, FIELDS(Button_Lock, Button_Unlock), ACTIONS(OnClickClose, OnClickEquip, OnClickLock))
COMPONENT(GemInfoCon, GemPanel,
          FIELDS(gemIcon, Text_MainStat, Text_MainValue, Text_SubStat, Text_SubValue, Button_Equip, Button_Dequip,
                 Button_AddSynthesis),
          ACTIONS(OnClickAddSynthesis, OnClickMainOptionProb, OnClickSubOptionProb))
COMPONENT(GemCompareCon, GemPanel, FIELDS(gemIcon_Before, gemIcon_After, Text_Before, Text_After), ACTIONS())

// --- The icon

void GemIcon::SetIcon(const GemRef& gemData) {
    // Stays null both without a gem and for a gem without a table row; either is drawn as an empty
    // place with the background of grade 1.
    const _TextData_Gem* row = gemData ? gemData->textData : nullptr;
    ShowPart(Image_Gem, row != nullptr);
    if (row) Image_Gem->SetSprite(GemTexts::IconOf(*gemData));
    ShowPart(Image_Lock, gemData && gemData->IsLocked());
    WriteText(Text_Name, row ? row->strName : GameMain::GetAutoTranslate("GemIcon.SetIcon.36.37"));
    SetGrade(row ? row->iRank : 1);
    // Setting white again matters because the same icon is reused: a place that was empty before
    // would keep the tint of EmptyPlace.
    Image_Bg->SetColor(row ? Color::White : EmptyPlace);
}
void GemIcon::SetGrade(int grade) {
    Image_Bg->SetSprite(GradeBack(grade));
    ShowGradeGlow(Image_BgEff, grade);
}

// --- Places, pages and rows

void EquipSlot_Gem::Init(const GemRef& gemData, const Ref<Control_Gem_Equip>& page, int slot) {
    owner = page;
    slotIdx = slot;
    gemIcon->SetIcon(gemData);
}
void EquipSlot_Gem::OnClick() {
    owner->OnClickEquipSlot(slotIdx);
}

void GemPageButton::Init(const Ref<Control_Gem_Equip>& page, int index) {
    owner = page;
    pageIdx = index;
    Text_Page->SetText(PageNumberText(index));
}
void GemPageButton::SetSelect(int selectedPageIdx) {
    ShowPart(Obj_PageBg, selectedPageIdx == pageIdx);
}
void GemPageButton::OnClick() {
    owner->OnClickEquipPageButton(pageIdx);
}

void ListItem_Gem::Init(const GemRef& gemData, const Ref<UICon_Gem>& window, const Marks& marks) {
    owner = window;
    gemIcon->SetIcon(gemData);
    ShowPart(Obj_Equipped, gemData && gemData->IsEquipped());
    // Every mark also needs a gem, so an empty cell shows none, whatever marks says.
    ShowPart(Obj_Badge, gemData && marks.ShowsNew && gemData->ActiveBadge());
    ShowPart(Obj_Check, gemData && marks.IsTicked);
    ShowPart(Obj_Center, gemData && !marks.Next.empty());
    WriteText(Text_Center, marks.Next);
}
void ListItem_Gem::OnClick() {
    // Hides the dot at once, without waiting for the owner to draw the row again.
    ShowPart(Obj_Badge, false);
    owner->ClickListItem(&Object());
}

// --- The buttons of both panels

void GemPanel::Begin(const GemRef& gem, GemAnswers given) {
    answers = std::move(given);
    // At most one of the two buttons shows, and neither when no Lock function was given. The gem
    // must not be null.
    ShowPart(Button_Lock, answers.Lock && !gem->IsLocked());
    ShowPart(Button_Unlock, answers.Lock && gem->IsLocked());
    Object().SetActive(true);
}
void GemPanel::Close() {
    answers = {};
    Object().SetActive(false);
}
void GemPanel::OnClickClose() {
    // Copied first, because Close empties answers. The panel is already closed when the function
    // runs, so that function may open it again.
    const auto closed = answers.Close;
    Close();
    if (closed) closed();
}
void GemPanel::OnClickEquip(bool isEquip) {
    // Calls a copy, here and in the handlers below: the function may close or refill this panel,
    // which replaces answers while it is still running.
    if (const auto equip = answers.Equip) equip(isEquip);
}
void GemPanel::OnClickLock(bool isLock) {
    if (const auto lock = answers.Lock) lock(isLock);
}

// --- One gem

void GemInfoCon::Init(const GemRef& gemData, GemAnswers given) {
    // Kept for ShowChances, which needs the table row after Init has returned.
    gemInfo = gemData->textData;
    Begin(gemData, std::move(given));
    // Reads answers and not `given`, whose functions Begin has taken over.
    ShowPart(Button_Equip, answers.Equip && !gemData->IsEquipped());
    ShowPart(Button_Dequip, answers.Equip && gemData->IsEquipped());
    ShowPart(Button_AddSynthesis, answers.AddSynthesis && !gemData->IsLocked());
    gemIcon->SetIcon(gemData);
    Text_MainStat->SetText(GemTexts::StatOf(gemData->mainOption));
    Text_MainValue->SetText(GemTexts::ValueOf(gemData->mainOption));
    std::string stats, values;
    for (const stGemOption& option : gemData->subOption) {
        if (option._ui16Stat == 0) continue;
        // Chosen once, before stats grows, and used for both texts, so that line n of the values
        // stands beside line n of the stats.
        const char* next = stats.empty() ? "" : "\n";
        stats += next + GemTexts::StatOf(option);
        values += next + GemTexts::ValueOf(option);
    }
    Text_SubStat->SetText(stats.empty() ? Words("UI.GEM.NO_SUB_OPTION") : stats);
    Text_SubValue->SetText(values);
}
void GemInfoCon::OnClickAddSynthesis() {
    if (const auto add = answers.AddSynthesis) add();
}
void GemInfoCon::ShowChances(bool isMain) {
    if (gemInfo) UIManager::instance->ConfirmWin_GemOptionProb(gemInfo, isMain);
}

// --- Two gems

static Dictionary<int, Item_GetStr_Diff> StatsOf(const GemData& gem) {
    Dictionary<int, Item_GetStr_Diff> stats;
    for (const stGemOption& option : GemTexts::OptionsOf(gem)) {
        // Left out because its value is a skill's id, which can't be added up or compared as an
        // amount.
        if (option._ui16Stat == GemTexts::SkillLevel) continue;
        // A stat that occurs more than once, say as main and as sub option, is gathered in a
        // single entry, so the comparison has one entry for each stat.
        if (Item_GetStr_Diff* met = stats.Find(option._ui16Stat))
            met->AddStat(option._ui16Value);
        else
            stats.Add(option._ui16Stat, Item_GetStr_Diff(option._ui16Stat, option._ui16Value, 0));
    }
    return stats;
}
void GemCompareCon::Init(const GemRef& before, const GemRef& after, GemAnswers given) {
    // The buttons are about the new gem, so its lock decides which lock button shows. Both gems
    // must exist, since their options are read below.
    Begin(after, std::move(given));
    gemIcon_Before->SetIcon(before);
    gemIcon_After->SetIcon(after);
    const auto add = [](std::string& text, const std::string& line) { text += (text.empty() ? "" : "\n") + line; };
    std::string held, wanted;
    // The left text lists the old gem's options as they are, while the right one starts with the
    // lines of the comparison.
    for (const stGemOption& option : GemTexts::OptionsOf(*before)) add(held, GemTexts::Line(option));
    for (const std::string& line : StatFuntion::MakeStr_Item_Info_Compare(StatsOf(*before), StatsOf(*after)))
        add(wanted, line);
    // StatsOf skipped these options, so the new gem's skill options are added here as plain lines,
    // after the compared stats.
    for (const stGemOption& option : GemTexts::OptionsOf(*after))
        if (option._ui16Stat == GemTexts::SkillLevel) add(wanted, GemTexts::Line(option));
    Text_Before->SetText(held);
    Text_After->SetText(wanted);
}
