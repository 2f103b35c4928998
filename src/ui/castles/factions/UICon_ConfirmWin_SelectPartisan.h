// Lets the player choose a faction, in a quest or with an envoy. Each choice is asked once more.
#pragma once

#include "engine/Callback.h"
#include "ui/framework/DialogWindow.h"

enum class PCPartisan_2914K : int32_t;

using Dele_UICon_ConfirmWin_SelectPartisan =
    Callback<void(bool Confirm, uint32_t ui32_FieldUnique, PCPartisan_2914K e_Result)>;

class UICon_ConfirmWin_SelectPartisan : public DialogWindow {
public:
    static void Choose(Dele_UICon_ConfirmWin_SelectPartisan dele); // opens it

    void Set(Dele_UICon_ConfirmWin_SelectPartisan dele); // whom the answer goes to
    void ClickCancle();
    void ClickJeongPa();
    void ClickSaPa();

    Dele_UICon_ConfirmWin_SelectPartisan Dele_Confirm;
    uint32_t FiledUnique = 0; // comes with every answer; 0, since the choice concerns nobody of the field

private:
    void Ask(const char* key, PCPartisan_2914K faction);
    void Answer(bool isChosen, PCPartisan_2914K faction);
};
