/*
 * Fills one part of a dialog with the picture, name and words of a row of the talk table, or hides
 * the part when there is no row.
 */
#include "ui/npc/SaidLine.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/Text.h"
#include "game/texts/TextColours.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCTalkInfo.h"
#include "ui/framework/UIManager.h"

COMPONENT(SaidLine, Component, FIELDS(Image_Face, Text_Who, Text_Said), ACTIONS())

int SaidLine::Say(int talk) {
    constexpr int LettersASecond = 15;
    const auto* line = talk == 0 ? nullptr : TextDataHolder::GetTextData_NPCTalkInfo().Find(talk);
    // Switched before the early return, so a number without a row hides the part just as 0 does.
    Object().SetActive(line != nullptr);
    if (!line) return 0;
    constexpr float AroundFace = 124; // a short sentence alone would be lower than the face
    Ref<LayoutElement> room = GetComponent<LayoutElement>();
    if (!room) room = Object().AddComponent<LayoutElement>();
    room->SetLeast({room->Least().X, AroundFace});
    Image_Face->SetSprite(UIManager::instance->GetSprite(line->Picture(), AtlasType::PictureUIAtlas));
    Text_Who->SetText(line->strNPCTalk_Name);
    Text_Said->SetText(TextColours::StringFormat(line->strNPCTalk_Talk, TextColours::Talk));
    // The division drops the remainder: 44 UTF-16 units give 2 seconds, and fewer than 15 give 0.
    return Utf16Length(line->strNPCTalk_Talk) / LettersASecond;
}
