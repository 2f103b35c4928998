// The lists of dungeons in the choice of a dungeon, one for each kind. Each asks the server what is left today when it
// opens, and shows its cards when the answer comes.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class DungeonCard;
class InfinitScroll_Horizontal;
class _TextData_SpecialDungeonInfo;

class DungeonPanel : public UICon {
public:
    void Open() override;
    void OpenSound() override {}
    virtual void GetDataResult(); // the server has told what is left today: fills the list anew
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    virtual void SetListItem(DungeonCard& card, int dungeon);
    void UpdateUI(); // of the card whose time was charged last

    // --- Its cards are pressed
    virtual void DungeonInfoOpen(int id, int iDifficulty);
    virtual void ClickRewardList(const DungeonCard& card);
    void ChargeTime(const Ref<DungeonCard>& card);
    void ClickDifficultyChange(DungeonCard& card);
    virtual void ClickOpen(int) {} // only those under castles are opened

    Ref<InfinitScroll_Horizontal> _infinitScroll_Horizontal;
    List<int> _List_DungeonData; // the dungeons on the cards
    Ref<DungeonCard> tempListItem;

protected:
    explicit DungeonPanel(DungeonUITab kind) : kind(kind) {}
    void FitCards(); // as high as the one with the most to tell
    virtual void AskServer();
    virtual List<int> Dungeons() const;
    // The player's choice, which the device remembers for each dungeon; 0 where there is none.
    int Difficulty(int dungeon) const;
    virtual bool HasDifficulties(int dungeon) const;
    virtual bool HasFloors(int dungeon, int difficulty) const;
    virtual std::string DifficultyKey(int dungeon) const;
    virtual int UsualDifficulty(int) const { return 0; } // until he has chosen

    // --- What a card tells
    using Floor = _TextData_SpecialDungeonInfo;
    virtual const Floor* FloorToTell(int dungeon) const; // the first, whatever the difficulty; null without one
    virtual void Fill(DungeonCard& card, const Floor& floor) const;

    virtual bool CanChargeInWorld() const { return false; } // its time, on the server of all
    static void ShowDropsOfLastFloor(const DungeonCard& card);

    DungeonUITab kind;
};

class Control_Dungeon_Special : public DungeonPanel {
public:
    Control_Dungeon_Special() : DungeonPanel(DungeonUITab::Special) {}

protected:
    const Floor* FloorToTell(int dungeon) const override; // of the difficulty that the player has chosen
};
class Control_Dungeon_Boss : public DungeonPanel {
public:
    Control_Dungeon_Boss() : DungeonPanel(DungeonUITab::Boss) {}

protected:
    void Fill(DungeonCard& card, const Floor& floor) const override;
};
class Control_Dungeon_Event : public DungeonPanel {
public:
    Control_Dungeon_Event() : DungeonPanel(DungeonUITab::Event) {}

protected:
    void Fill(DungeonCard& card, const Floor& floor) const override;
};
class Control_Dungeon_Cooperate : public DungeonPanel {
public:
    Control_Dungeon_Cooperate() : DungeonPanel(DungeonUITab::Cooperate) {}
    void ClickRewardList(const DungeonCard& card) override { ShowDropsOfLastFloor(card); }

protected:
    void Fill(DungeonCard& card, const Floor& floor) const override;
};
class Control_Dungeon_Lawnessless : public DungeonPanel {
public:
    Control_Dungeon_Lawnessless() : DungeonPanel(DungeonUITab::Lawnessless) {}
    void ClickRewardList(const DungeonCard& card) override { ShowDropsOfLastFloor(card); }

protected:
    void Fill(DungeonCard& card, const Floor& floor) const override;
};
// Here the damage counts, and who has done the most.
class Control_Dungeon_DPSDungeon : public DungeonPanel {
public:
    Control_Dungeon_DPSDungeon() : DungeonPanel(DungeonUITab::DPS) {}
    void ClickRewardList(const DungeonCard& card) override;

protected:
    void Fill(DungeonCard& card, const Floor& floor) const override;
    bool HasDifficulties(int) const override { return false; }
};
// Here it is the waves that somebody has withstood.
class Control_Dungeon_WaveDungeon : public DungeonPanel {
public:
    Control_Dungeon_WaveDungeon() : DungeonPanel(DungeonUITab::Wave) {}
    void ClickRewardList(const DungeonCard& card) override;

protected:
    void Fill(DungeonCard& card, const Floor& floor) const override;
    bool HasDifficulties(int) const override { return false; }
    bool CanChargeInWorld() const override { return true; }
};
class Control_Dungeon_TransformSujib : public DungeonPanel {
public:
    Control_Dungeon_TransformSujib() : DungeonPanel(DungeonUITab::TransformSujib) {}

protected:
    bool HasDifficulties(int) const override { return false; }
};

// Raids on bosses stand in a table of their own.
class Control_Dungeon_BossRaid : public DungeonPanel {
public:
    Control_Dungeon_BossRaid() : DungeonPanel(DungeonUITab::BossRaid) {}
    using DungeonPanel::SetListItem;
    void SetListItem(DungeonCard& card, int dungeon) override;
    void DungeonInfoOpen(int id, int iDifficulty) override;
    void ClickRewardList(const DungeonCard& card) override;
    static std::string KeyOfDifficulty(int raid);

protected:
    void AskServer() override;
    List<int> Dungeons() const override;
    bool HasDifficulties(int dungeon) const override;
    bool HasFloors(int dungeon, int difficulty) const override;
    std::string DifficultyKey(int dungeon) const override { return KeyOfDifficulty(dungeon); }
    int UsualDifficulty(int dungeon) const override; // that of the next step
};
