// Short help for a quest on one part of a map. A button shows it in a window.
#pragma once

#include "engine/Containers.h"

class _TextData_QuestHelp {
public:
    std::string _Str_Head, _str_Explain; // the title and the text of the window
    int _i32MapIndex = 0, _i32InnerMapNum = 0, _i32QuestIndex = 0;
    // Not used: a figure that says the text, its voice, and for how many milliseconds and when it appears.
    std::string _str_SpineName, _str_VoiceFileName;
    int _i32_DurationTic = 0, _i32_Dleay = 0;
};

class TextData_QuestHelp {
public:
    bool ReadTextData(std::string_view text);
    static int64_t MakeKey(int i32Mapindex, int i32MapNum, int i32QuestIndex) {
        return (int64_t{i32QuestIndex} * 100'000 + i32Mapindex) * 100 + i32MapNum;
    }
    // Null if there is no help.
    const _TextData_QuestHelp* GetData(int i32Mapindex, int i32MapNum, int i32QuestIndex) const {
        return Dic_QuestHelp.Get(MakeKey(i32Mapindex, i32MapNum, i32QuestIndex));
    }

    Dictionary<int64_t, _TextData_QuestHelp*> Dic_QuestHelp;
};
