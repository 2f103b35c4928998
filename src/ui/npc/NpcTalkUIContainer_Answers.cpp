// The part of the talk box in which the player chooses from what an NPC offers.
#include "ui/npc/NpcTalkUIContainer.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCTalkInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/TypeWriterEffect.h"

namespace {
using Kind = TalkSelectButton_Data_enum_Type;

// There is room for four answers: one for the story, two for side quests, and one for the NPC's function. Whatever
// comes after these isn't shown. The second function of an NPC takes a place of the side quests.
enum_Select_Type PlaceOf(const TalkSelectButton_Data& answer, int sideQuestsBefore) {
    switch (answer._enum_Type) {
    case Kind::Main: return enum_Select_Type::Main;
    case Kind::Sub:
    // Only the first such answer gets Sub1; later ones map to Sub2, where FillAnswers keeps the
    // first. If a side quest, a second function and another side quest are offered, they map to
    // Sub1, Sub2 and Sub2, and the last is dropped.
    case Kind::SecondFuntion: return sideQuestsBefore == 0 ? enum_Select_Type::Sub1 : enum_Select_Type::Sub2;
    case Kind::Funtion: return enum_Select_Type::Funtion;
    default: return enum_Select_Type::Null;
    }
}
} // namespace

// A single answer is carried out without opening the box. With several, the box is emptied and the
// list is shown, either below a greeting that runs as a normal talk or with just the name and
// portrait. An unknown NPC or an empty list changes nothing.
void NpcTalkUIContainer::Start_SelectTalk_DataSet(const List<TalkSelectButton_Data>& List_OnButtonClick, int NpcIndex) {
    const _TextData_NPCInfo_New* npc = TextDataHolder::GetTextData_NPCInfo().Find(NpcIndex);
    if (!npc || List_OnButtonClick.Empty()) return;
    if (List_OnButtonClick.Count() == 1) {
        // The function is copied first, so it stays alive even if the call changes the list it
        // came from.
        if (const auto act = List_OnButtonClick[0]._Dele_OnClick) act();
        return;
    }
    // Must come before the list is set up: it drops the receiver of the running talk and sets
    // NpcTalkIdx to 0, so that IsTalking is false unless a greeting starts below.
    ForgetTalk();
    CanSkip = CanBackMove = false;
    ShowPart(_Button_Skip, false);
    ShowPart(_Button_Before_Talk, false);
    ShowPart(_Button_Before_Story, false);
    ShowPart(_Button_Next_Talk, false);
    Text_Content->SetText("");
    ShowPart(SpineContainer, false);
    ShowPart(Image_PictureChar, false);
    for (const auto& [name, spine] : dic_SpineChar) ShowPart(spine, false);
    ActiveIfIsDisEnable();
    FillAnswers(List_OnButtonClick, *npc);
    ShowPart(_Text_Funtion_SelectCon, true);

    const TextData_NPCTalkInfo& talks = TextDataHolder::GetTextData_NPCTalkInfo();
    // A greeting of 0, or one that the talk table lacks, leads to the layout without text. The
    // list is already shown here, so IsChoosing is true while the greeting starts.
    if (const int greeting = npc->Greeting(true); greeting != 0 && talks.Find(greeting)) {
        PlaceAnswers(*_Rect_Funtion_SelectCon_onTalk);
        NpcTalkStart(0, greeting, nullptr);
        return;
    }
    PlaceAnswers(*_Rect_Funtion_SelectCon_None_Talk);
    Text_NpcName->SetText(npc->GetNPCName());
    // If the table has no line for this NPC, the portrait and the picture stay hidden as set
    // above.
    if (const _TextData_NPCTalkInfo* line = talks.m_dicTextData_NPC_Spine_Or_Sprite.Get(NpcIndex)) ShowSpeaker(*line);
    if (Object().ActiveInHierarchy()) FadeIn();
}

void NpcTalkUIContainer::FillAnswers(const List<TalkSelectButton_Data>& offered, const _TextData_NPCInfo_New& npc) {
    _Dic_Serialize_Seletect_ButtonData.Clear();
    int sideQuests = 0;
    for (const TalkSelectButton_Data& answer : offered) {
        const enum_Select_Type place = PlaceOf(answer, sideQuests);
        // The first answer for a place wins, so the order of the offered list matters.
        if (answer._Dele_OnClick && place != enum_Select_Type::Null &&
            !_Dic_Serialize_Seletect_ButtonData.Contains(place))
            _Dic_Serialize_Seletect_ButtonData.Add(place, answer);
        if (place == enum_Select_Type::Sub1 || place == enum_Select_Type::Sub2) ++sideQuests;
    }
    // The position in the list of labels is the number of the enum_Select_Type, so the labels must
    // be kept in that order. A label without an answer is hidden together with its box.
    for (int place = 0; place < _Dic_Serialize_Seletect_Button.Count(); ++place) {
        const Ref<Text>& label = _Dic_Serialize_Seletect_Button[place];
        const TalkSelectButton_Data* answer =
            _Dic_Serialize_Seletect_ButtonData.Find(static_cast<enum_Select_Type>(place));
        if (answer) label->SetText(answer->_StringButton_Name);
        ShowWithBox(label, answer != nullptr);
    }
    // "0" in the table means no icon. The icon belongs to the function's button, so it is hidden
    // too when that answer isn't offered.
    const bool hasIcon =
        npc.strNPC_Icon != "0" && _Dic_Serialize_Seletect_ButtonData.Contains(enum_Select_Type::Funtion);
    if (hasIcon)
        _Image_FuntionSelect_Button_Icon->SetSprite(
            UIManager::instance->GetSprite(npc.strNPC_Icon, AtlasType::BundleIconAtlas));
    ShowPart(_Image_FuntionSelect_Button_Icon, hasIcon);
}

// No separate flag exists: the visible list is the state, so showing or hiding it also changes
// this result.
bool NpcTalkUIContainer::IsChoosing() const {
    return IsShown(_Text_Funtion_SelectCon);
}
void NpcTalkUIContainer::PlaceAnswers(const RectTransform& like) {
    // Position and size are measured from the anchors, so copying them without the anchors would
    // put the list elsewhere.
    _Text_Funtion_SelectCon->SetAnchors(like.AnchorMin(), like.AnchorMax());
    _Text_Funtion_SelectCon->SetAnchoredPosition(like.AnchoredPosition());
    _Text_Funtion_SelectCon->SetSizeOverAnchors(like.SizeOverAnchors());
}

void NpcTalkUIContainer::SelectFuntion(enum_Select_Type e) {
    // The list goes first, so that IsChoosing is already false when Close or the chosen function
    // runs.
    ShowPart(_Text_Funtion_SelectCon, false);
    ShowPart(_Button_Next_Talk, true);
    ShowPart(_Button_Skip, true);
    ShowPart(_Button_Before_Talk, true);
    if (e == enum_Select_Type::Null) return Close();
    const TalkSelectButton_Data* answer = _Dic_Serialize_Seletect_ButtonData.Find(e);
    if (!answer) return;
    ForgetTalk(); // ends the line above the answers
    // A copy is needed, since the function may open another choice, and FillAnswers then clears
    // the dictionary that `answer` points into.
    const auto act = answer->_Dele_OnClick;
    act();
    // Some answers open a question, which an empty box would cover.
    if (!IsTalking()) Object().SetActive(false);
}

// Only resets the state of the talk and stops the typing. It doesn't close the box; Drop calls
// PutAway for that first.
void NpcTalkUIContainer::ForgetTalk() {
    TypeWriterEffect::On(Text_Content)->Break();
    strArray.Clear();
    _list_npcTalkidxs.Clear();
    Listindex = iTalkOrder = NpcTalkIdx = 0;
    Receive_Old = nullptr;
    placeInRow = {};
}
