/*
 * Keeps the button, its listeners and the quest help that stand beside a countdown. SetButton
 * writes the texts and shows the button, while listeners register on their own under a key, and
 * OnClick runs them. The button goes away with the last listener or when a map is loaded. Apart
 * from that, the help button follows the quests held on the current map and is set anew by
 * Changed.
 */
#include "ui/framework/widgets/Quest_TimeLimit.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "game/texts/TimeTexts.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestHelp.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"

COMPONENT(Quest_TimeLimit, TimeLimitPanel, FIELDS(_Obj_Button, _Obj_Help, _Text_Button, Text_EscapeMsg),
          ACTIONS(OnClick, ClickHelp))

std::string Quest_TimeLimit::TextOf(double left, double) const {
    return TimeLeftText(left, TimeForm::Clock);
}

void Quest_TimeLimit::SetButton(const std::string& Button_Name, const std::string& Msg) {
    _Text_Button->SetText(Button_Name);
    Text_EscapeMsg->SetText(Msg);
    // Comes after both texts, since OnOffButton reads the message to decide whether its label is
    // shown.
    OnOffButton(true);
}
void Quest_TimeLimit::OnOffButton(bool IsOn) {
    // The object is only switched on here: hiding the button leaves a countdown on the same object
    // as it is.
    if (IsOn) Object().SetActive(true);
    ShowPart(_Obj_Button, IsOn);
    if (Text_EscapeMsg) Text_EscapeMsg->Object().SetActive(IsOn && !Text_EscapeMsg->GetText().empty());
}
bool Quest_TimeLimit::AddButtonLisner(const std::string& Key, Dele_OnClickButton dele_OnClickButton) {
    // A key in use keeps its old listener, and the new one is dropped.
    if (DicEvent.Contains(Key)) return false;
    DicEvent.Add(Key, std::move(dele_OnClickButton));
    return true;
}
// The button is hidden once nobody listens to it any more.
bool Quest_TimeLimit::RemoveLisner(const std::string& Key) {
    if (!DicEvent.Remove(Key)) return false;
    if (DicEvent.Empty()) OnOffButton(false);
    return true;
}
void Quest_TimeLimit::OnClick() {
    for (const Dele_OnClickButton& listener : DicEvent.Values()) // a copy, since listeners may remove themselves
        if (listener) Guarded("click listener", listener);
}
void Quest_TimeLimit::Clear_On_MapLoad() {
    OffTimeLimit();
    OnOffButton(false);
    // RemoveLisner isn't used here, so the button had to be hidden separately above.
    DicEvent.Clear();
}

// The help for a quest that still has something to do on this map, also for one that the player hasn't accepted yet;
// null if the table has none.
static const _TextData_QuestHelp* HelpHere() {
    // The first quest that isn't cleared and has a row for this map wins.
    for (const auto& held : TextDataHolder::GetTextData_QuestInfo().GetCurruntQuestList())
        if (const auto* help =
                TextDataHolder::GetTextData_QuestHelp().GetData(Game().MyMapIndex, Game().MyMapNum, held->iQuestIndex);
            help && !held->IsClear)
            return help;
    return nullptr;
}
void Quest_TimeLimit::ActiveQuestHelp() {
    // GameMain is tested first, since HelpHere reads the current map from Game().
    if (_Obj_Help) _Obj_Help->SetActive(GameMain::Instance && HelpHere() != nullptr);
}
void Quest_TimeLimit::ClickHelp() {
    // Looked up anew at the click, so nothing opens if the quest was cleared since the button was
    // shown.
    if (const _TextData_QuestHelp* help = HelpHere())
        UIManager::instance->ConfirmWin_Type1(enum_BtnType::OneBtn, {},
                                              {.Content = help->_str_Explain, .Title = help->_Str_Head});
}
