/*
 * Fills and closes the dialog that lists gained stats. SetConfirm_QuestReward keeps the callback
 * in Receive, writes the texts and fits the height to the number of lines. ClickConfirm, which
 * Close also leads to, runs that callback and then hides the object.
 */
#include "ui/older/RewardDialogs.h"

#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "ui/framework/ShowPart.h"

COMPONENT(ConfirmManager_StatResult, Component,
          FIELDS(Text_StatTitle, Text_Stat, Text_StatExplain, RectTransform, ScrollRect), ACTIONS(ClickConfirm, Close))

void ConfirmManager_StatResult::SetConfirm_QuestReward(Delegate_ConfirmReceive_StatResult dele,
                                                       const std::string& title,
                                                       const List<std::string>& list_RegistList,
                                                       const std::string& explain) {
    constexpr float Width = 750, Line = 40, First = 100, Highest = 300;
    Receive = std::move(dele);
    Text_StatTitle->SetText(title);
    const float lines = static_cast<float>(list_RegistList.Count() - 1);
    // One line gives a height of 100 and three give 180; from six lines on it stays at 300 and the
    // rest has to be scrolled.
    RectTransform->SetSize({Width, std::min(lines * Line + First, Highest)});
    Text_Stat->SetColor({0, 0.83f, 1, 1});
    Text_Stat->SetText(Join(list_RegistList, "\n"));
    // The content's height is read just below, so the layout has to take in the new text and size
    // first.
    RectTransform->RebuildNow();
    const bool isLong = ScrollRect->Content->Height() > ScrollRect->Viewport->Height();
    ScrollRect->SetVerticalPosition(isLong ? 0 : 1); // few lines stay at the top
    ShowPart(Text_StatExplain, !explain.empty());
    WriteText(Text_StatExplain, explain);
}
void ConfirmManager_StatResult::ClickConfirm() {
    const Delegate_ConfirmReceive_StatResult answer = Receive; // a copy, as it may fill the dialog anew
    if (answer) answer();
    Object().SetActive(false);
}
