// The animated portraits of shopkeepers, and their voices when the shop opens and closes.
#pragma once

#include "engine/Containers.h"

struct NPC_SpineData {
    int iNpc_Index = 0;
    std::string str_Spine; // the file of the portrait
    // The voices when the shop opens, and when it closes. One of each is drawn by chance.
    List<std::string> List_strNpc_EnterVoice, List_strNpc_QuitVoice;
};

class TextData_NPCSpine {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, NPC_SpineData*> dic_Spine; // by NPC
};
