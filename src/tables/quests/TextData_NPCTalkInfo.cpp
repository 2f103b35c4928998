/*
 * Loads dialogue lines into two dictionaries that point to the same objects: one by line number,
 * one with the first line of each NPC. Names and spoken text come from Localization under keys
 * made from the numbers, not from cells of the row.
 */
#include "tables/quests/TextData_NPCTalkInfo.h"

#include "engine/Log.h"
#include "engine/TextTools.h"
#include "game/Localization.h"
#include "tables/PictureOfRow.h"
#include "tables/TableReader.h"

TextData_NPCTalkInfo& TextDataHolder::GetTextData_NPCTalkInfo() {
    return Held<TextData_NPCTalkInfo>();
}
static const TableResource npcTalkInfo("Harvolen_NPCTalkInfo", TextDataHolder::GetTextData_NPCTalkInfo,
                                       &TextData_NPCTalkInfo::ReadTextData);

std::string _TextData_NPCTalkInfo::Picture() const {
    return iNPCTalk_Type == Player ? strNPCTalk_FileName : PictureOfNpc(strNPCTalk_FileName, iNPCTalk_NpcIndex);
}

bool TextData_NPCTalkInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { Npc = 1, Voice = 6, Episode = 12, EpisodeMusic };
        const std::optional<int> number = ParseNumber<int>(row[0].Text());
        if (!number) Log::Error("_TextData_NPCTalkInfo_오류 줄 : {} : {}", row.Place() + 1, row.Text());
        const int index = number.value_or(0);
        if (index < 0) return false;

        auto* talk = NewRow<_TextData_NPCTalkInfo>();
        talk->iNPCTalk_Index = index;
        row.Read(Npc, talk->iNPCTalk_NpcIndex, talk->iNPCTalk_Type, talk->strNPCTalk_FileName);
        talk->strNPCTalk_Name = Localization::NameOfRow(fmt::format("NPCTalkInfo.Name.{}", index),
                                                        fmt::format("NPCInfo.Name.{}", talk->iNPCTalk_NpcIndex));
        talk->strNPCTalk_Talk = Localization::Translate(fmt::format("TextData.NPCTalkInfo.Talk.{}", index));
        row.Read(Voice, talk->strNPCTalk_VoiceClip, talk->StartType, talk->StartValue, talk->EndType, talk->EndValue,
                 talk->iCameraAction_Index);
        // HasTalkEndValue compares with exactly "0", so "0 " would pass for a real value. For a
        // cell of blanks the search gives npos, npos + 1 is 0, and the whole text is erased.
        talk->EndValue.erase(talk->EndValue.find_last_not_of(" \t") + 1);
        talk->strEpisode_Name = row[Episode].Translated();
        talk->strEpisode_Sound = row[EpisodeMusic].Text();
        // The first row with a number wins. Returning here also keeps a repeated row from becoming
        // the first line of its NPC.
        if (m_dicTextData_NPCTalkInfo.Contains(index)) {
            Log::Info("TextData_NPCTalkInfo 인덱스 중복 :{}", index);
            return true;
        }
        m_dicTextData_NPCTalkInfo.Add(index, talk);
        auto*& first = m_dicTextData_NPC_Spine_Or_Sprite.Ensure(talk->iNPCTalk_NpcIndex);
        if (!first) first = talk;
        return true;
    });
}
