/*
 * Fits dialogs to the screen, gathers and shows what quests pay, fades windows, and lets a full
 * gauge answer in the player's place. The functions keep no state of their own and work on the
 * layout parts that the caller hands in. The three fade functions share BeginFade, so a new fade
 * replaces one that still runs on the same dialog. ConfirmSizeController scales its panel when it
 * starts, and again when the size of the screen changes.
 */
#include "ui/hud/dialogs/DialogParts.h"

#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/items/RewardIcons.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ClosedControler, Component, FIELDS(), ACTIONS(Close))
COMPONENT(ConfirmSizeController, Component, FIELDS(_bOneSizeOver), ACTIONS(SizeChange))

void FitDialogBody(RectTransform& body, float add) {
    // The margin above and below the body. On a screen that is 1.6 times as wide as it is high, it is 150. It is larger
    // on narrower screens, and smaller on wider ones.
    constexpr float WideScreen = 1.6f, OnWideScreen = 150, ForEachStep = 178;
    constexpr float Least = 50, Most = 200;
    const Vector2 screen = Input::ScreenSize();
    // On 1920 x 1080 the ratio is about 1.78, so with add = 0 the margin is about 118. On 2400 x
    // 1080 the sum is about 39, and Least raises it to 50. The limits apply after `add`.
    const float margin = std::clamp((WideScreen - screen.X / screen.Y) * ForEachStep + OnWideScreen + add, Least, Most);
    body.SetOffsetMax({body.OffsetMax().X, -margin});
    body.SetOffsetMin({body.OffsetMin().X, margin});
}

RewardThings QuestRewardThings(int quest) {
    RewardThings things;
    const JOB_TYPE job = OwnCharacter()->_Job;
    for (const QuestReward& reward : TextDataHolder::GetTextData_QuestInfo().GetRewardItem(job, quest))
        things.Add(reward.ItemIndex, reward.ItemValue, reward.BoundType);
    return things;
}
int ShowQuestRewards(int quest, const List<Ref<SceneObject>>& slots, const List<Ref<ItemIcon_New>>& icons) {
    return ShowRewardItems(icons, QuestRewardThings(quest), slots);
}

void ShowPaidSums(int64_t coins, int64_t exp, const PayLabels& labels) {
    const auto show = [](const Ref<SceneObject>& box, const Ref<Text>& label, bool isPaid, const std::string& sum) {
        ShowPart(box, isPaid);
        WriteText(label, isPaid ? sum : "");
    };
    show(labels.CoinsBox, labels.Coins, coins > 0, MoneyText(coins, enum_CostType::Coin));
    show(labels.ExpBox, labels.Exp, exp > 0, ExpText(exp));
}

std::string RewardedLater(const _TextData_QuestInfo_New& quest) {
    // The reward is searched in at most so many following quests, since a faulty table may lead in a circle.
    constexpr int Most = 20;
    const _TextData_QuestInfo_New* last = &quest;
    // Stops at the end of the chain, at a next quest that isn't in the table (null), or after Most
    // steps. If A leads to B and B to C, and C doesn't go on, the text names C.
    for (int i = 0; i < Most && last && last->GoesOn(); ++i)
        last = TextDataHolder::GetTextData_QuestInfo().Find(last->iQuest_NextIndex);
    if (!last || last == &quest) return "";
    return GameMain::GetTranslationFile("UI.UIConQuest.RewardLater", "<QUEST>", last->GetName());
}

static Ref<CanvasGroup> BeginFade(SceneObject& dialog, float alpha) {
    Ref<CanvasGroup> group = dialog.GetComponent<CanvasGroup>();
    if (!group) group = dialog.AddComponent<CanvasGroup>();
    // Two fades at once would both set the alpha, and an older fade-out could still close the
    // dialog.
    Tween::KillOf(group);
    group->SetAlpha(alpha);
    return group;
}
void FadeDialogIn(SceneObject& dialog, float from, float to, float seconds) {
    constexpr float Pause = 1;
    Tween::Fade(BeginFade(dialog, from), to, seconds).After(Pause).With(Ease::Linear);
}
void FadeDialogOut(SceneObject& dialog, float from, float to, float seconds, std::function<void()> close) {
    Tween::Fade(BeginFade(dialog, from), to, seconds).With(Ease::Linear).OnEnd(std::move(close));
}
void EndDialogFade(SceneObject& dialog) {
    // A dialog without a CanvasGroup hasn't been faded here, so it doesn't get one now.
    if (dialog.GetComponent<CanvasGroup>()) BeginFade(dialog, 1);
}

void AnswerWhenFull(Component& dialog, const Ref<Slider>& gauge, const Ref<SceneObject>& frame,
                    std::function<void()> yes) {
    ShowPart(frame, true);
    // By the time the gauge is full, the automatic quests may be off or the dialog closed, so both
    // are checked then. The frame is hidden in either case.
    const auto whenFull = [&dialog, frame, yes = std::move(yes)] {
        ShowPart(frame, false);
        if (Game().bautoQuest && dialog.Object().ActiveSelf()) yes();
    };
    UIManager::instance->StartAutoQuestGuage(Game().gameOption->QuestAutoQuestAcceptDelayTime, gauge,
                                             {&dialog, whenFull});
}

void ConfirmSizeController::SizeChange() {
    const RectTransform* screen = UIManager::instance ? UIManager::instance->Object().Rectangle() : nullptr;
    if (!screen) return;
    constexpr float Drawn = 1080; // the height of the interface for which layouts are drawn
    // A height of 1440 gives a scale of 1.33, or 1 with _bOneSizeOver. A height of 810 gives 0.75
    // either way.
    const float scale = screen->Height() / Drawn, own = _bOneSizeOver ? std::min(scale, 1.f) : scale;
    Object().SetLocalScale({own, own, 1});
}
void ConfirmSizeController::Started() {
    lastResolution = Input::ScreenSize();
    SizeChange();
}
void ConfirmSizeController::Step() {
    const Vector2 screen = Input::ScreenSize();
    if (screen == lastResolution) return;
    SizeChange();
    lastResolution = screen;
}
