/*
 * Finds the panel an answer belongs to and calls its result method; without a panel most answers
 * are dropped. Counts and looks need a window that is open, while growth and the guardian's row
 * need one that is visible. Joining has two possible askers, so the older window is given the
 * first chance to take the answer, and the newer panel gets it only if the older one declines.
 */
#include "ui/growth/guardians/SpiritAnswers.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "protocol/Growth.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "ui/framework/OpenWindows.h"
#include "ui/growth/guardians/Control_AppearanceCon.h"
#include "ui/growth/guardians/Control_SuhoGrow_Grow.h"
#include "ui/growth/guardians/Control_SuhoGrow_GrowStar.h"
#include "ui/growth/guardians/Control_SuhoGrow_Restart.h"
#include "ui/growth/guardians/UICon_Suho.h"
#include "ui/growth/guardians/UICon_Transform.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/guardians/SinSuCombineCon.h"

// The open window of guardians or of transforms; otherwise null.
static Ref<SpiritWindow> OpenedFor(int kind) {
    // Any kind other than Guardian leads to the window of transforms.
    return Opened<SpiritWindow>(kind == SpiritKind::Guardian ? enum_UICon::UICon_Suho : enum_UICon::UICon_Transform);
}

void SpiritAnswers::ShowCount(int kind) {
    const auto window = OpenedFor(kind);
    // Only the synthesis page has its list rebuilt when a count changes; on other pages the list
    // stays as it is.
    if (window && window->CurrentPage() == SpiritWindow::Page::Synthesis) window->Info().UpdateList();
}
void SpiritAnswers::ShowLook(int kind, int skin) {
    const auto window = OpenedFor(kind);
    if (!window) return;
    window->AppearanceCon->SetSkinIndex(skin);
    window->Info().SetSkinItem();
}
void SpiritAnswers::ShowCollected(int collection) {
    if (const auto& root = Game().PlayUIManager_) root->SinSuCollection(collection);
}
void SpiritAnswers::ShowScrapped(const SP_SINSUSCRAP& answer) {
    const auto panel = PartOf<Control_SuhoGrow_Restart>(enum_UICon::UICon_Suho);
    if (!IsShown(panel)) return;
    List<int> items, counts;
    // Places with item 0 are empty and are skipped. Items and counts grow together, so equal
    // places still belong together: items 7, 0, 9 with counts 2, 0, 5 become 7, 9 and 2, 5.
    for (int i = 0; i < answer._i32Arr_ItemIndex.Count(); ++i)
        if (answer._i32Arr_ItemIndex[i] != 0) {
            items.Add(answer._i32Arr_ItemIndex[i]);
            counts.Add(answer._i32Arr_ItemCount[i]);
        }
    panel->ClickRestartResult(answer._i32Result, items, List<bool>::Sized(items.Count()), counts,
                              answer._i32RewardPetExp);
}

// --- Joining

// Shows the new pieces, and asks how many failures there are by now towards a gift.
template <typename Panel>
static void ShowMadeIn(enum_UICon window, RewardType failures, std::span<const int> made) {
    // The failures are asked for even if the panel is closed, because the server has joined the
    // pieces either way.
    if (const auto panel = PartOf<Panel>(window)) panel->SynthesisNetworkResult(made);
    Game().networkMain->AskForFailures(failures);
}
void SpiritAnswers::ShowJoined(int kind, std::span<const int> made) {
    // If the older window takes the answer, everything ends here: the newer panel isn't touched
    // and no failures are asked for.
    if (const auto older = SinSuCombineCon::TakeAnswer(kind)) return older->TakeJoined(made);
    if (kind == SpiritKind::Guardian) ShowMadeIn<SuhoSynthesisCon>(enum_UICon::UICon_Suho, RewardType::Suho, made);
    if (kind == SpiritKind::Transform)
        ShowMadeIn<TransformSynthesisCon>(enum_UICon::UICon_Transform, RewardType::Transform, made);
}
void SpiritAnswers::RefuseJoining(int kind) {
    // A refusal brings no pieces to show, so for the newer window the draw is closed if it is
    // visible.
    if (SinSuCombineCon::TakeAnswer(kind)) return;
    if (const auto draw = Visible<UICon>(enum_UICon::UICon_Gacha)) draw->Close();
}

// --- Growth

// The window of guardians, or a panel of it; null if the player doesn't see the window.
static Ref<UICon_Suho> SeenWindow() {
    return Visible<UICon_Suho>(enum_UICon::UICon_Suho);
}
template <typename Panel>
static Ref<Panel> GrowthPanel() {
    const auto window = SeenWindow();
    return window ? window->Object().GetComponentInChildren<Panel>(true) : nullptr;
}
void SpiritAnswers::ShowInList(int guardian) {
    if (const auto window = SeenWindow()) window->Info().UpdateListItem(guardian);
}
// The result 0 stands for success and comes with both states of the guardian.
void SpiritAnswers::ShowExperience(const Guardian& before, const Guardian& now) {
    if (const auto panel = GrowthPanel<Control_SuhoGrow_Grow>()) panel->ClickGrowResult(0, before, now);
}
// A refusal goes through the same method of the panel, with the reason in place of 0 and null for
// both guardians. So the panel may use them only after it has looked at the result.
void SpiritAnswers::RefuseExperience(int why) {
    if (const auto panel = GrowthPanel<Control_SuhoGrow_Grow>()) panel->ClickGrowResult(why, nullptr, nullptr);
}
void SpiritAnswers::ShowRise(const Guardian& before, const Guardian& now) {
    // A rise is told even if the panel can't be found, through a static method that needs no
    // panel.
    if (const auto panel = GrowthPanel<Control_SuhoGrow_GrowStar>())
        panel->ClickGrowResult(before, now);
    else
        Control_SuhoGrow_GrowStar::TellOutcome(before, now);
}
