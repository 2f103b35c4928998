// Every line that NPCs say in dialogues.
#pragma once

#include "engine/Containers.h"

class _TextData_NPCTalkInfo {
public:
    // Whether the server must be told that the line begins, or that a dialogue that ends with this line is over.
    bool HasTalkStartValue() const { return StartType != "0" || StartValue != "0"; }
    bool HasTalkEndValue() const { return EndType != "0" || EndValue != "0"; }

    int iNPCTalk_Index = 0, iNPCTalk_NpcIndex = 0;
    enum Speaker { Player = 1, Portrait = 2 }; // these two are animated; any other value means a still picture
    int iNPCTalk_Type = 0;
    std::string strNPCTalk_FileName; // the portrait or picture as the table has it; for a still one ask Picture
    std::string Picture() const;     // "0" there: that of whoever speaks
    std::string strNPCTalk_Name, strNPCTalk_Talk, strNPCTalk_VoiceClip;
    // What the line begins and ends. The server is only told the line's number, and only if one of the two isn't "0".
    std::string StartType, StartValue, EndType, EndValue;
    bool CanSkip = true, CanRewind = true; // always true: the table has no columns for them
    int iCameraAction_Index = 0;           // the camera's movement (CameraActionInfo) while the chapter begins
    std::string strEpisode_Name;           // the chapter of the story that begins with this line; "0": none
    std::string strEpisode_Sound;          // its music
};

class TextData_NPCTalkInfo {
public:
    bool ReadTextData(std::string_view text);
    const _TextData_NPCTalkInfo* Find(int index) const { return m_dicTextData_NPCTalkInfo.Get(index); }

    Dictionary<int, _TextData_NPCTalkInfo*> m_dicTextData_NPCTalkInfo;
    Dictionary<int, _TextData_NPCTalkInfo*> m_dicTextData_NPC_Spine_Or_Sprite; // the first line of each NPC
};
