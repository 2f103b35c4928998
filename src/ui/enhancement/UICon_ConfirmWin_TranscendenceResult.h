// How a transcendence went.
#pragma once

#include "ui/framework/UICon.h"

class ItemLiveData_New;
class _TextData_TranscendenceItemInfo;

class UICon_ConfirmWin_TranscendenceResult : public UICon {
public:
    void SetTranscendenceResult(const std::shared_ptr<ItemLiveData_New>& ItemData,
                                const _TextData_TranscendenceItemInfo* TranscendenceItemInfo, int iResult);
};
