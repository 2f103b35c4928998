// The book of fights between players: the own kills and deaths, and the wanted villains.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

#include <span>

class PVPBookCon_MadChase;
class PVPBookCon_Message;
class PVPBookCon_Ranking;
class PVPBookCon_Record;
class PVPBookCon_Villain;
class Text;

class UICon_PVPBook : public UICon {
public:
    void Open() override;
    void Close() override;
    enum MainTab { Records, Villains };
    void ClickMainTab(MainTab tab);
    void VillainsAreOld();       // asks for them at once if the player looks at them
    void ClickChase();           // opens the list of players whom all may hunt
    void ClickRanking();         // opens the ranking of kills
    void ClickMessage();         // opens the words that are said after a fight
    static void Clear_PVPBook(); // removes the menu's dot, since the player has seen all fights
    void SetHakSalList(int page, std::span<const stServerHaksalPlayerInfo> players);
    void SetKillingBookData(); // the server has sent a page of fights, which FightRecords keeps

    List<Ref<Text>> Text_MainTab;
    List<Ref<SceneObject>> Img_selected;
    Ref<PVPBookCon_Record> pVPBookCon_Record;
    Ref<PVPBookCon_Villain> pVPBookCon_Villain;
    Ref<PVPBookCon_MadChase> pVPBookCon_MadChase;
    Ref<PVPBookCon_Ranking> pVPBookCon_Ranking;
    Ref<PVPBookCon_Message> pVPBookCon_Message;
};
