#include "ui/hud/dialogs/DialogParts.h"

#include "engine/SceneObject.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ClosedControler, Component, FIELDS(), ACTIONS(Close))
COMPONENT(ConfirmSizeController, Component, FIELDS(_bOneSizeOver), ACTIONS(SizeChange))

void FitDialogBody(RectTransform& body, float add) {
    const Vector2 screen = Input::ScreenSize();
    const float margin = std::max(std::min((1.6f - screen.X / screen.Y) * 178 + 150 + add, 200.f), 50.f);
    body.SetOffsetMax({body.OffsetMax().X, -margin});
    body.SetOffsetMin({body.OffsetMin().X, margin});
}

int ShowQuestRewards(int quest, const List<Ref<SceneObject>>& slots, const List<Ref<ItemIcon_New>>& icons) {
    for (const Ref<SceneObject>& slot : slots) slot->SetActive(false);
    int shown = 0;
    const JOB_TYPE job = Game()._FieldObjectManage->myPC->_Job;
    for (const QuestReward& reward : TextDataHolder::GetTextData_QuestInfo().GetRewardItem(job, quest)) {
        if (!slots.Has(shown) || !TextDataHolder::GetTextData_ItemInfo().Find(reward.ItemIndex)) continue;
        slots[shown]->SetActive(true);
        icons[shown++]->SetItemIcon(reward.ItemIndex, reward.BoundType, reward.ItemValue);
    }
    return shown;
}

std::string RewardedLater(const _TextData_QuestInfo_New& quest) {
    constexpr int Most = 20;
    const _TextData_QuestInfo_New* last = &quest;
    for (int i = 0; i < Most && last && last->GoesOn(); ++i)
        last = TextDataHolder::GetTextData_QuestInfo().Find(last->iQuest_NextIndex);
    if (!last || last == &quest) return "";
    return GameMain::GetTranslationFile("UI.UIConQuest.RewardLater", "<QUEST>", last->strQuest_Name);
}

void ConfirmSizeController::SizeChange() {
    const RectTransform* screen = UIManager::instance ? UIManager::instance->Object().Rectangle() : nullptr;
    if (!screen) return;
    const float height = screen->Height();
    const float scale = _bOneSizeOver ? std::min(height / 1080, 1.f) : height / 1080;
    Object().SetLocalScale({scale, scale, 1});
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
