// The details of the chosen request, and its buttons.
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/QuestRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_Request.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/DialogParts.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/quests/RequestBoard.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

std::string RequestBoard::GoalOf(const _TextData_Request& request) const {
    return request.GetGoal();
}

// Everything is cleared first, so parts the new request doesn't have, such as a reward item, stay
// hidden instead of showing those of the one before. A number without a table row leaves the panel
// empty.
void RequestBoard::SetDetailInfo(int i32RequestIndex) {
    DetailInfoToNull();
    const _TextData_Request* row = FindRow(i32RequestIndex);
    if (!row) return;
    ShowPart(_Text_ReQuest_Explain, true);
    _Text_ReQuest_Explain->SetText(row->GetSingleExplain());
    const auto held = FindHeld(i32RequestIndex);
    // A request that isn't held shows 0, and so does a negative value.
    const int progress = held ? std::max(held->_i32ProcessValue, 0) : 0;
    ShowPart(_Text_ReQuest_Goal, true);
    _Text_ReQuest_Goal->SetText(GoalOf(*row) + GoalCountText(progress, row->_i32TargetValue));

    enum Box { Coins, Exp }; // places in _Obj_Reward
    ShowPaidSums(row->i32Reward_Coin, row->i32Reward_Exp,
                 {_Obj_Reward[Coins], _Text_Reward[Coins], _Obj_Reward[Exp], _Text_Reward[Exp]});
    _Image_Reward[Coins]->SetSprite(UIManager::instance->GetSprite_Goods(enum_CostType::Coin));
    const Ref<PC> own = OwnCharacter();
    // The item depends on the player's job. Without a character, or without an item in the item
    // table, the icon stays hidden.
    const int item = own ? row->_Dic_Job_RewardItem.Get(own->_Job) : 0;
    if (item != 0 && TextDataHolder::GetTextData_ItemInfo().Find(item)) {
        ShowPart(ItemIcon_Reward[0], true);
        ItemIcon_Reward[0]->SetItemIcon(item, row->_Dic_Job_RewardItemBoundType, row->i32Reward_ItemCount);
    }
    // Needed at the end because DetailInfoToNull has set the buttons for request 0.
    ShowButton(i32RequestIndex);
}

// Starts from a look with everything off, so a case that sets nothing hides the button: a request
// that isn't held, or an offered one while the day's places are full.
void RequestBoard::ShowButton(int request) {
    // Of the large button. When it is pale, it only tells how the request stands, or why the player can't go there now.
    struct Look {
        const char* Label = "";
        bool IsShown = false, IsPale = false, IsEnabled = false, CanGiveUp = false;
    } look;
    const auto press = [&look](const char* label, bool isPale = false) {
        look = {.Label = label, .IsShown = true, .IsPale = isPale, .IsEnabled = true};
    };
    if (const auto held = FindHeld(request)) {
        const enum_RequestState state = TextData_Request::GetQuestState(*held);
        switch (state) {
        case enum_RequestState::Ready:
            if (!IsFull()) press("UI.REQUEST.PROGRESS.5");
            break;
        case enum_RequestState::Process:
            // Asked without a toast, as this just paints. The pale button can still be pressed;
            // ClickConfirm then leads to the same check with a toast that gives the reason.
            if (Check_RequestWarp(request, false))
                press("UI.REQUEST.PROGRESS.4");
            else
                press("UI.REQUEST.PROGRESS.2", true);
            break;
        case enum_RequestState::NeedReward: press("UI.REQUEST.PROGRESS.3"); break;
        case enum_RequestState::End: look = {.Label = "UI.REQUEST.PROGRESS.1", .IsShown = true, .IsPale = true}; break;
        }
        // Set after the switch, because press and the case End replace the whole look and would
        // wipe it out.
        look.CanGiveUp = state == enum_RequestState::Process || state == enum_RequestState::NeedReward;
    }
    ShowPart(_Obj_Cancle, look.CanGiveUp);
    ShowPart(_Obj_Confirm, look.IsShown);
    _Obj_Confirm->SetInteractable(look.IsEnabled);
    _Text_Confirm->SetText(Words(look.Label));
    SetLit(_Image_Confirm, !look.IsPale);
}

// Texts are emptied as well as hidden, so that nothing old appears when a part is shown again.
void RequestBoard::DetailInfoToNull() {
    for (const Ref<Text>& label : {_Text_ReQuest_Explain, _Text_ReQuest_Goal}) {
        label->SetText("");
        ShowPart(label, false);
    }
    for (const Ref<SceneObject>& reward : _Obj_Reward) ShowPart(reward, false);
    for (const Ref<Text>& amount : _Text_Reward) amount->SetText("");
    for (const Ref<ItemIcon_New>& icon : ItemIcon_Reward) {
        icon->SetItemIcon(nullptr);
        ShowPart(icon, false);
    }
    ShowButton(0);
}
// Rebuilds the whole panel and not just the count, since progress can also change the state and
// with it the buttons.
void RequestBoard::UpdateDetailInfo() {
    SetDetailInfo(_i32SeletedItem);
}
