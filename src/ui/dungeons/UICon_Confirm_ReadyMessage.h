// Asks a party member whether he is ready for a dungeon. If he doesn't answer in time, the answer is "no".
#pragma once

#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

class Image;
class Text;

class UICon_Confirm_ReadyMessage : public UICon {
public:
    // Opens the window and sends nothing, in spite of its name. charName: the party's leader; dIndex: the dungeon;
    // difficulty: from 1; dele: gets the answer, a value of ReadyAnswer.
    void SendPartyDungeonConfirm(const std::string& charName, int dIndex, int difficulty,
                                 Dele_UICon_Confirm_ReadyMessage dele);
    void Accept(); // gives the answer and closes the window
    void Reject();
    void Close() override { Reject(); }
    static std::string GetTextDifficulty(int difficulty); // the name of a difficulty, from 1

    Ref<Text> text_BossName_Difficulty, text_LeaderName;
    Ref<Image> Image_ResponsFill;

private:
    Routine PartyJoinWait(float ftime); // ftime: the seconds for the answer
    void Answer(int result);
    RunningRoutine CorTime;
    Dele_UICon_Confirm_ReadyMessage _Dele_UICon_Confirm_ReadyMessage;
};
