// Requests of the regions in the older quest window. The player takes them from a list, at most two at a time.
#include "ui/older/quests/QuestUIContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Quests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Request.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/looks/GoalBar.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/quests/OlderQuestTexts.h"
#include "ui/older/quests/OlderQuests.h"
#include "ui/quests/RequestBoard.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// GetPlaces cuts its list to this number, and ClickRequest accepts no further request once so many
// places are taken.
static constexpr int RequestPlaces = 2;

// A request that isn't registered counts as End, so callers needn't check for a missing entry.
enum_RequestState QuestUIContainer::StateOf(int request) {
    const auto held = Game().dic_RegistRequestData.Get(request);
    return held ? TextData_Request::GetQuestState(*held) : enum_RequestState::End;
}

// A claimable request keeps its button here if GetPlaces had no room for it. With three of them,
// the third is claimed from the list.
bool QuestUIContainer::HasButtonInList(int request) {
    const enum_RequestState state = StateOf(request);
    // The reward of a request that has a place below the list is taken there.
    return state == enum_RequestState::Ready ||
           (state == enum_RequestState::NeedReward && !GetPlaces().Contains(request));
}

void QuestUIContainer::ShowRegions() {
    const Ref<PC> own = OwnCharacter();
    const auto& levels = TextDataHolder::GetTextData_Request().m_dicTextData_LocalMinMyunghoIndex_WithOut_Scroll;
    const Dictionary<int, bool> open = RequestBoard::OpenRegions(own ? own->level : 0, levels, true);
    for (int i = 0; i < Button_Type1_InnerTab.Count(); ++i) {
        // Tabs before FirstRegion get a negative region and are hidden.
        const int region = i - OlderQuests::FirstRegion;
        const bool isOpen = region >= 0 && open.Get(region);
        ShowPart(Button_Type1_InnerTab[i], isOpen);
        if (isOpen) Text_InnerTab[i]->SetText(TextData_Request::GetLocalName(region));
    }
}

// Claimable requests come before running ones, so a waiting reward isn't pushed out by a request
// still in progress. With 3 and 5 running and 7 claimable, the result is 7, 3.
List<int> QuestUIContainer::GetPlaces() {
    List<int> claimable, running;
    for (const auto& [index, request] : Game().dic_RegistRequestData) {
        // ShowRegions' sibling SetProgressAreaQuest dereferences the table row of each place, so a
        // request without a row must not get one.
        if (!TextDataHolder::GetTextData_Request().Find(index)) continue;
        if (StateOf(index) == enum_RequestState::NeedReward) claimable.Add(index);
        if (StateOf(index) == enum_RequestState::Process) running.Add(index);
    }
    claimable.AddRange(running);
    while (claimable.Count() > RequestPlaces) claimable.RemoveAt(RequestPlaces);
    return claimable;
}

// Fills one row for each place and hides the rest. The same button claims or gives up, depending
// on the state.
void QuestUIContainer::SetProgressAreaQuest() {
    const List<int> places = GetPlaces();
    for (int i = 0; i < ProgressAreaQuestCon.Count(); ++i) {
        ShowPart(ProgressAreaQuestCon[i], places.Has(i));
        if (!places.Has(i)) continue;
        const _TextData_Request& request = *TextDataHolder::GetTextData_Request().Find(places[i]);
        const int count = Game().dic_RegistRequestData[places[i]]->_i32ProcessValue, needed = request._i32TargetValue;
        const bool isReached = StateOf(places[i]) == enum_RequestState::NeedReward;
        Text_QuestName[i]->SetText(request._StrTitle);
        Text_QuestGoal[i]->SetText(CountText(request.GetGoal(), count, needed));
        ShowGoalBar(Image_AreaProgressBar[i], count, needed, 1);
        Button_Type1_Reward[i]->SetSpriteName(isReached ? ButtonPicture::OlderGolden : ButtonPicture::OlderRed);
        Text_BtnReward[i]->SetText(Words(isReached ? OlderQuestTexts::Claim : OlderQuestTexts::GiveUp));
    }
}

// The reward is handled before the places are counted; otherwise two occupied places would block
// claiming. A request with an unclaimed reward still takes up a place, so it can keep a new one
// from being accepted.
void QuestUIContainer::ClickRequest(int request) {
    const auto ask = [request](enum_RequestProcess what) {
        Game().networkMain->SendRequestProcess(what, request, true);
    };
    if (StateOf(request) == enum_RequestState::NeedReward) return ask(enum_RequestProcess::REQUEST_MSG_REWARD);
    if (GetPlaces().Count() >= RequestPlaces) return OlderNotice(Words("UI.QUEST.REGION.FULL"));
    ask(enum_RequestProcess::REQUEST_MSG_ACCEPT);
}

// num counts from 1, so button 1 means places[0]. A number without a request is ignored.
void QuestUIContainer::ClickProgressAreaBtn(int num) {
    const List<int> places = GetPlaces();
    if (!places.Has(num - 1)) return;
    const int request = places[num - 1];
    if (StateOf(request) == enum_RequestState::NeedReward) return ClickRequest(request);
    // The answer comes later, when the places may have changed, so the request itself is captured
    // and not its place.
    OlderQuestion(RequestBoard::GiveUpQuestion(request), [request](bool confirm) {
        if (confirm) RequestBoard::ClickCancleToServer(request);
    });
}
