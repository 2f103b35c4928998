// The page of the bingo.
#pragma once

#include "engine/Component.h"

class BingoEventCon : public Component {
public:
    void UpdateUI();
    void UpdateBingoBoard(int index);
    void UpdateBingoLine(int index);
    void CumReceiveCheck(int index);
    void ResetBingoBoard();
};
