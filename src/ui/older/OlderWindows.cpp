/*
 * Helpers that the older windows share, nearly all of them working on the parts of PlayUIManager.
 * Questions and notices go through Say into the one ConfirmManager, so they share a dialog, while
 * toasts go to SimpleAlarmManager_. The rest moves shared pieces, such as the money bar and the
 * selection frame, between windows, or picks pictures for a player.
 */
#include "ui/older/OlderWindows.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/texts/ClassTexts.h"
#include "game/texts/Words.h"
#include "protocol/KnownNumbers.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/screen/MainUIContainer.h"
#include "ui/older/skills/SkillUIContainer.h"
#include "ui/social/InteractUser.h"
#include "world/PC.h"

ConfirmManager& OlderDialog() {
    // PlayUIManager_ and its ConfirmManager_ have to exist by now, since neither is checked here.
    ConfirmManager& dialog = *Game().PlayUIManager_->ConfirmManager_;
    UICon::ComeIntoView(dialog.Object());
    return dialog;
}
ConfirmManager2& LargerOlderDialog() {
    ConfirmManager2& dialog = *Game().PlayUIManager_->ConfirmManager2_;
    UICon::ComeIntoView(dialog.Object());
    return dialog;
}
static void Say(enum_BtnType buttons, const std::string& text, Delegate_ConfirmReceive answer) {
    OlderDialog().SetConfirm(buttons, text, std::move(answer));
}
void OlderQuestion(const std::string& text, Delegate_ConfirmReceive answer) {
    Say(enum_BtnType::TwoBtn, text, std::move(answer));
}
void OlderNotice(const std::string& text) {
    // With a single button there is no choice to report, so the answer is dropped.
    Say(enum_BtnType::OneBtn, text, [](bool) {});
}
void OlderToast(const char* key, bool isGood) {
    OlderToastText(Words(key), isGood);
}
void OlderToastText(const std::string& text, bool isGood) {
    // A layout without SimpleAlarmManager_ loses the message silently, but PlayUIManager_ itself
    // must exist.
    if (const auto& messages = Game().PlayUIManager_->SimpleAlarmManager_) messages->SetAlarm(text, isGood);
}

void LendTopBar(const Ref<SceneObject>& title, bool withMileage) {
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    if (!root || !root->MainUIContainer_) return;
    // A window with a title fills the screen. The cards of the clones would lie over it.
    if (title && UIManager::instance) UIManager::instance->CloseUI(enum_UICon::UICon_QuickClone);
    // The first of these that exists takes the bar: the title, the menu, or at last the main
    // screen itself.
    Ref<SceneObject> holder = title;
    if (!holder) holder = root->TopRightUI_InnerMain; // its usual place
    if (!holder) holder = &root->MainUIContainer_->Object();
    root->MainUIContainer_->SetTopUI(holder, withMileage);
    // In titles the bar stands where the newer windows have it.
    constexpr float FromRight = 14, InMenu = 24;
    if (const Ref<SceneObject>& bar = root->MainUIContainer_->TopUI_SaveMode) {
        RectTransform& area = *bar->Rectangle();
        // Only X changes, to -14 in a title and -24 elsewhere; Y stays as the layout has it.
        area.SetAnchoredPosition({title ? -FromRight : -InMenu, area.AnchoredPosition().Y});
    }
}

void MoveMark(const Ref<SceneObject>& mark, const Ref<SceneObject>& row, const Ref<SceneObject>& home, float inset) {
    if (!mark) return;
    // Local values are kept across the move, so position, and in a row also scale and size, are
    // set anew below.
    mark->SetParent(row ? row : home, Keep::Local);
    mark->SetLocalPosition(Vector3::Zero);
    if (row) {
        mark->SetLocalScale(Vector3::One);
        mark->Rectangle()->Stretch({inset, inset, inset, inset});
    }
    mark->SetActive(bool(row));
}

bool IsInExile() {
    return Game().MyMapIndex == KnownMap::Exile;
}

// The initializers register the function before any window exists, so ShowOlderSkills has to cope
// with a closed or missing one.
static const bool olderSkillsRefresh[] = {News::Hears(Refresh::Skills, ShowOlderSkills),
                                          News::Hears(Refresh::SkillList, ShowOlderSkills)};
void ShowOlderSkills() {
    if (const auto window = OpenedOlder(&PlayUIManager::SkillUIContainer_)) window->SkillListUpdate();
}

void ShowOlderJob(const Ref<Image>& icon, PCJob job) {
    if (const ClassTexts* texts = ClassTexts::Of(ToInt(job))) icon->SetSpriteName(texts->OlderIcon);
}

void ShowOlderFigure(const Ref<Image>& picture, const PC& player) {
    constexpr int BeforeFirst = 19; // the first picture has the number after this
    // Job 1 with sex 0 gives "20_0_sc".
    if (picture) picture->SetSpriteName(fmt::format("{}_{}_sc", ToInt(player.Job()) + BeforeFirst, ToInt(player.sex)));
}

void InviteToParty(const std::string& name, const char* fullKey, const char* memberKey) {
    // The default covers both inviting and asking to join; AskAboutParty tells them apart by
    // `chance`.
    switch (const PartyChance chance = PartyChanceWith(name)) {
    case PartyChance::IsFull: return ToastWords(fullKey);
    case PartyChance::MayNotInvite: return ToastWords(memberKey);
    default: return AskAboutParty(chance, name);
    }
}
