// Lets the player choose a faction, for a quest or at an envoy. He must confirm his choice.
#pragma once

#include "engine/Callback.h"
#include "ui/framework/DialogWindow.h"

enum class PCPartisan_2914K : int32_t;

using Dele_UICon_ConfirmWin_SelectPartisan =
    Callback<void(bool Confirm, uint32_t ui32_FieldUnique, PCPartisan_2914K e_Result)>;

class UICon_ConfirmWin_SelectPartisan : public DialogWindow {
public:
    // Opens the window. dele: receives the answer; envoy: who asks, in the field; 0: a quest does
    static void Choose(Dele_UICon_ConfirmWin_SelectPartisan dele, uint32_t envoy = 0);

    void Set(Dele_UICon_ConfirmWin_SelectPartisan dele, uint32_t envoy);
    void ClickCancle();
    void ClickJeongPa();
    void ClickSaPa();

    Dele_UICon_ConfirmWin_SelectPartisan Dele_Confirm;
    uint32_t FiledUnique = 0; // the envoy, who is a part of the answer

private:
    void Ask(const char* key, PCPartisan_2914K faction);
    void Answer(bool isChosen, PCPartisan_2914K faction);
};
