/*
 * Shows the skills of the player's class, uses the chosen one at a second click and raises levels
 * with unspent points. The window keeps the choice, while the panel keeps UpgradePoint, the points
 * laid out but not yet sent; nothing is spent until Apply sends the new level. Each calls the
 * other: Choose fills the panel, and the panel's Close has the window drop the choice and its
 * marks. The close buttons and the choice of another skill ask about a pending raise through
 * AskToApply, whereas Close itself and a change of tab drop it.
 */
#include "ui/older/skills/SkillUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/player/Stat.h"
#include "game/rules/AttackRules.h"
#include "game/rules/HeldSkills.h"
#include "game/rules/TargetRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/SkillText.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIClickEffManager.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/make/ItemMakeAcquireInfo.h"
#include "ui/older/skills/OlderSkills.h"
#include "ui/older/skills/SkillListItem.h"
#include "ui/skills/SkillPlaces.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SkillUIContainer, Component,
          FIELDS(SkillListItem, Image_Tab, SkillDetailUIContainer, Image_Selected, Text_SkillPoint, ScrollRect),
          ACTIONS(Open, Close, CloseClick, SetSkilllist))
COMPONENT(SkillDetailUIContainer, Component,
          FIELDS(Text_Name, Text_TopExplain, Text_SkillLv, Button_Apply, Button_Cancel, Button_Plus,
                 ActiveSkillBtnContainer, InActiveSkillBtnContainer, ScrollRect),
          ACTIONS(PlusClick, CancelClick, ApplyClick, CloseClick, ClickAcquireInfo))

static int PointsLeft() {
    return Game()._PlayData->_Stat.BonusSkillPoint();
}

// --- The list of skills

void SkillUIContainer::Open() {
    Object().SetActive(true);
    SetSkilllist(OlderSkills::ActiveOnes);
    SetText(PointsLeft());
}
void SkillUIContainer::Close() {
    // Goes first, since it also takes the marks off the slots of the main screen, which would
    // outlast this window.
    SkillDetailUIContainer->Close();
    UICon::GoOutOfView(Object());
}
void SkillUIContainer::CloseClick() {
    SkillDetailUIContainer->AskToApply({this, &SkillUIContainer::Close});
}

void SkillUIContainer::SetSkilllist(int tab) {
    CurTab = tab;
    PaintTabs(Image_Tab, tab);
    // Has to come before the rows change: it drops the pending raise and takes the mark off a row
    // that is about to get another skill.
    SkillDetailUIContainer->Close();
    const List<int> skills = OlderSkills::OfOwnClass(tab);
    for (int i = 0; i < SkillListItem.Count(); ++i) {
        SkillListItem[i]->Init();
        if (skills.Has(i)) SkillListItem[i]->SetListItem(skills[i]);
    }
    SetCool();
    if (ScrollRect) ScrollRect->SetVerticalPosition(1);
}

void SkillUIContainer::SetCool() {
    for (const auto& row : SkillListItem)
        if (row->KeySkillIndex != 0) row->SetCool();
}

void SkillUIContainer::SetText(int bonusSP) {
    Text_SkillPoint->SetText(ReplaceAll(Words("UI.TEXT.SKILL_POINT"), "<POINT>", UnspentPointsText(bonusSP)));
    if (const auto badges = OlderBadges()) badges->CheckPoints();
}

// What changes while the window is open, besides the skills themselves (ShowOlderSkills).
static const bool olderSkillsCool = News::Hears(Refresh::CoolDowns, [] {
    if (const auto window = OpenedOlder(&PlayUIManager::SkillUIContainer_)) window->SetCool();
});
// Goes through the panel rather than SetText, so that points laid out but not sent stay
// subtracted.
static const bool olderSkillsFollowPoints = News::Hears(Refresh::Stats, [] {
    if (const auto window = OpenedOlder(&PlayUIManager::SkillUIContainer_))
        window->SkillDetailUIContainer->ShowPoints();
});

static bool IsPassive(int target) {
    return SkillTarget{target} == SkillTarget::Passive;
}
void SkillUIContainer::ClickSkill(const Ref<::SkillListItem>& listItem) {
    if (SelectSkillIndex == listItem->KeySkillIndex) return Use(listItem);
    // May run only after a question has been answered, when the row may no longer be on view.
    const auto choose = [this, listItem] {
        if (IsShown(listItem)) Choose(listItem);
    };
    SkillDetailUIContainer->AskToApply({this, choose});
}
// Also marks the slots of the main screen on which the player can put the skill, if he has learned it.
void SkillUIContainer::Choose(const Ref<::SkillListItem>& row) {
    SelectSkillIndex = row->KeySkillIndex;
    Image_Selected->SetParent(&row->Object(), Keep::Local);
    Image_Selected->SetLocalPosition(Vector3::Zero);
    Image_Selected->SetActive(true);
    ShowPart(SkillDetailUIContainer, true);
    SkillDetailUIContainer->SkillDetailOpen(SelectSkillIndex);
    const int level = OlderSkills::LevelOf(SelectSkillIndex);
    const auto* skill = level == 0 ? nullptr : OlderSkills::Find(SelectSkillIndex, level);
    // An unlearned or passive skill gives 0, which clears the marks of the last choice instead of
    // setting new ones.
    SkillPlaces::MarkOnScreen(skill && !IsPassive(skill->iSkill_Target) ? SelectSkillIndex : 0);
}
void SkillUIContainer::DeSelect() {
    SelectSkillIndex = 0;
    SkillPlaces::MarkOnScreen(0);
    MoveMark(Image_Selected, nullptr, &Object());
}

void SkillUIContainer::Use(const Ref<::SkillListItem>& row) {
    const int index = row->KeySkillIndex;
    PlayerControl& control = *Game().playerControl;
    // Uses the level with those that items add: for example, a higher level of a cleansing skill removes more.
    const auto* skill = HeldSkills::RaisedRow(index);
    // These cases end silently, while lack of mana and distance, below, are told to the player.
    // Level and reach come from the raised row: learned to 5 with 2 from items, the skill is sent
    // at 7.
    if (!skill || control.IsLock() || control.IsStun() || IsPassive(skill->iSkill_Target) ||
        !Game().SkillCoolCheck(index))
        return;
    if (!skill->HasEnergy()) return ToastWords("SYSTEM.ERROR.SKILL.NEED_MANA");
    const Ref<Clickable> target = TargetRules::GetSkillTarget_New(control.GetClickedTarget(), *skill, true);
    if (!target || !AttackRules::IsOpponent(*target, AttackWay::Skill)) return;
    if (!control.CheckDistance(target, skill->Reach())) return ToastWords("SYSTEM.ERROR.SKILL.NO_TARGET_IN_RANGE");
    // SendSkill has told the player why not
    if (!Game().networkMain->SendSkill(target, index, skill->iSkill_Level)) return;
    if (Game().UIClickEffManager_) Game().UIClickEffManager_->UIEffect(&row->Object());
}

// --- The panel for one skill

void SkillDetailUIContainer::SkillDetailOpen(int keyIndex) {
    // This is also how points get dropped: CancelClick and the choice of another skill come here
    // to start from 0.
    UpgradePoint = 0;
    if (!OlderSkills::Find(keyIndex)) return Log::Info("ItemDetailOpen Error : 없는 스킬을 열었다?..");
    SkillIndex = keyIndex;
    ShowSkill();
}
void SkillDetailUIContainer::ShowSkill() {
    const int learned = OlderSkills::LevelOf(SkillIndex);
    ShowPart(ActiveSkillBtnContainer, learned != 0);
    ShowPart(InActiveSkillBtnContainer, learned == 0);
    // At least 1, so that an unlearned skill is described at its first level. Set before
    // ShowPoints, whose SetBtn reads it to find the level being raised to.
    SkillLv = std::max(learned, 1);
    ShowPoints();
    Text_SkillLv->SetText(OutOfText(SkillLevelText(SkillLv + UpgradePoint),
                                    SkillLevelText(OlderSkills::Find(SkillIndex)->Skill_MaxLevelByPoint)));

    const auto* skill = OlderSkills::Find(SkillIndex, SkillLv);
    if (!skill) return;
    // Learned to 3, with 2 from items and 1 point laid out, the text explains level 6. The count
    // beside the maximum shows 4, without the 2, as that maximum is for points alone.
    const int added = OlderSkills::AddedLevel(*skill), level = added + SkillLv + UpgradePoint;
    Text_Name->SetText(SkillText(skill->Skill_Name, SkillLv, added));
    Text_TopExplain->SetText(OlderSkills::WithMargin(
        Words("UI.BUFF.Detail.Expain") + skill->Skill_Explain + "\n" + Words("SYSTEM.SKILL_TYPE_EXPALIN") +
        OlderSkills::KindsOf(*skill) + "\n\n" +
        ReplaceAll(Words("SYSTEM.SKILL_LEVEL_EXPALIN"), "<LEVEL>", SkillLevelText(learned == 0 ? 1 : level)) +
        OlderSkills::Explain(SkillIndex, level)));
    if (ScrollRect) ScrollRect->SetVerticalPosition(1);
}

// The limit at 0 covers this case: of 3 points 2 are laid out and 1 is shown; once only 1 is left
// with the 2 still laid out, the difference is -1.
void SkillDetailUIContainer::ShowPoints() {
    // The server may have taken the points already, and tells a moment later that the skill has risen.
    Object().GetComponentInParent<SkillUIContainer>()->SetText(std::max(PointsLeft() - UpgradePoint, 0));
    SetBtn();
}
void SkillDetailUIContainer::SetBtn() {
    // The row of the level to be applied, for example 5 with 3 learned and 2 laid out. If the
    // table has none, the level doesn't hold the button back.
    const auto* next = OlderSkills::Find(SkillIndex, SkillLv + UpgradePoint);
    const bool isHighEnough = !next || OwnCharacter()->level >= next->iSkill_NeedCharLv();
    SetUsableUnless(Button_Apply, UpgradePoint == 0 ? "SkillDetailUIContainer.NothingRaised"
                                  : !isHighEnough   ? KeyOfRefusal(ENUM_ALL_ERROR_SKILL_UPGRADE_LEVEL)
                                                    : nullptr);
    SetUsable(Button_Cancel, UpgradePoint > 0);
    // Asked with the points already laid out, so it judges the next one; null means that it may be
    // added. PlusClick asks the same again before it counts.
    const char* const whyNotRaise = HeldSkills::WhyNotRaise(SkillIndex, UpgradePoint);
    Button_Plus->SetInteractable(!whyNotRaise);
    if (whyNotRaise) Button_Plus->SetWhyDead(Words(whyNotRaise));
}
void SkillDetailUIContainer::PlusClick() {
    if (HeldSkills::WhyNotRaise(SkillIndex, UpgradePoint)) return;
    ++UpgradePoint;
    ShowSkill();
}
void SkillDetailUIContainer::CancelClick() {
    if (UpgradePoint > 0) SkillDetailOpen(SkillIndex);
}

void SkillDetailUIContainer::ApplyClick() {
    Apply({this, &SkillDetailUIContainer::Close});
}
// Sends the level to reach, not the points: 5 for 3 learned and 2 laid out. The points are copied
// as spent, as UpgradePoint may be back at 0 when the answer comes. With nothing laid out, after
// isn't called.
void SkillDetailUIContainer::Apply(Callback<void()> after) {
    if (UpgradePoint < 1) return;
    Requests::Ask(
        *this, [this] { Game().networkMain->SkillUpgrade(SkillIndex, SkillLv + UpgradePoint); },
        [this, spent = UpgradePoint, after = std::move(after)](RequestEnd how) {
            if (how != RequestEnd::Answered) return;
            // If the new number of points is told later, they are taken off here at once: 3 with 2
            // spent leaves 1. This has to come before after is called, since Close shows
            // PointsLeft.
            const auto* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(SkillIndex);
            if (!skill || TextData_SKillInfo::ArePointsToldLater(skill->_SkillBaseType))
                Game()._PlayData->_Stat.SpendSkillPoints(spent);
            after();
        });
}
void SkillDetailUIContainer::ClickAcquireInfo() {
    const auto* skill = OlderSkills::Find(SkillIndex);
    const auto& info = Game().PlayUIManager_->ItemMakeAcquireInfo_;
    if (!skill || !info) return;
    // The first needed item stands for the book. A skill without items has no source to show and
    // gets words instead.
    const List<int> items = skill->dicSkill_NeedItem().Keys();
    if (items.Empty()) return ToastWords("UI.SKILL.BY_MERIDIAN");
    UICon::ComeIntoView(info->Object());
    info->Open(items[0], Words("SYSTEM.SKILL_BOOK_DROPTABLE"));
}

void SkillDetailUIContainer::CloseClick() {
    AskToApply({this, &SkillDetailUIContainer::Close});
}
// Runs then at once if nothing is laid out. A no runs it too, and the Close or SkillDetailOpen
// that follows drops the points. A yes leaves it to Apply, which wouldn't call it at 0 points,
// hence the second look at UpgradePoint.
void SkillDetailUIContainer::AskToApply(Callback<void()> then) {
    if (UpgradePoint < 1) return then();
    const auto* skill = OlderSkills::Find(SkillIndex);
    const std::string raised = skill ? SkillText(skill->Skill_Name, SkillLv + UpgradePoint) : "";
    const std::string price = ReplaceAll(ReplaceAll(Words("SkillDetailUIContainer.Price"), "<SKILL>", raised),
                                         "<POINT>", Amount(UpgradePoint));
    const auto answer = [this, then = std::move(then)](bool bConfirm) {
        const bool areLeft = UpgradePoint > 0; // news of the skills may have closed the panel meanwhile
        if (bConfirm && areLeft)
            Apply(then);
        else
            then();
    };
    OlderQuestion(price + "\n" + Words("UI.CONFIRM.UPGRADE_TRY"), {this, answer});
}
// Points laid out but not sent are given back: the window shows PointsLeft in full.
void SkillDetailUIContainer::Close() {
    UpgradePoint = 0;
    if (const auto window = Object().GetComponentInParent<SkillUIContainer>()) {
        window->DeSelect();
        window->SetText(PointsLeft());
    }
    Object().SetActive(false);
}
