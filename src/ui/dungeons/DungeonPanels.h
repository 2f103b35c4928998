// The lists in the dungeon window, one for each kind of dungeon. Each list asks the server for the remaining times and
// entries when it opens, and shows its cards when the answer comes.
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
    virtual void GetDataResult(); // the server has sent the remaining times: fills the list anew
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    virtual void SetListItem(DungeonCard& card, int dungeon);
    void UpdateUI(); // shows all cards anew, in their places

    // --- Buttons of the cards
    virtual void DungeonInfoOpen(int id, int iDifficulty);
    virtual void ClickRewardList(const DungeonCard& card);
    void ChargeTime(const Ref<DungeonCard>& card);
    void ClickDifficultyChange(DungeonCard& card);
    virtual void ClickOpen(int) {} // only castle dungeons can be opened by a player

    Ref<InfinitScroll_Horizontal> _infinitScroll_Horizontal;
    List<int> _List_DungeonData; // the dungeons on the cards

protected:
    explicit DungeonPanel(DungeonUITab kind) : kind(kind) {}
    void FitCards(); // gives all cards the height of the one with the most lines
    virtual void AskServer();
    virtual List<int> Dungeons() const;
    // The difficulty that the player has chosen. The device remembers it for each dungeon; 0 if it has no difficulties.
    int Difficulty(int dungeon) const;
    virtual bool HasDifficulties(int dungeon) const;
    virtual bool HasFloors(int dungeon, int difficulty) const;
    virtual std::string DifficultyKey(int dungeon) const;

    // --- The content of a card
    using Floor = _TextData_SpecialDungeonInfo;
    // The row that fills the card: the first floor, whatever the difficulty; null if there is none.
    virtual const Floor* FloorToTell(int dungeon) const;
    virtual void Fill(DungeonCard& card, const Floor& floor) const;

    // Whether the player can use items for more time while he is on the server of all servers.
    virtual bool CanChargeInWorld() const { return false; }
    static void ShowDropsOfLastFloor(const DungeonCard& card);

    DungeonUITab kind;
};

class Control_Dungeon_Special : public DungeonPanel {
public:
    Control_Dungeon_Special() : DungeonPanel(DungeonUITab::Special) {}

protected:
    const Floor* FloorToTell(int dungeon) const override; // the floor of the difficulty that the player has chosen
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
// The damage contest, with a ranking of the players who cause the most damage.
class Control_Dungeon_DPSDungeon : public DungeonPanel {
public:
    Control_Dungeon_DPSDungeon() : DungeonPanel(DungeonUITab::DPS) {}
    void ClickRewardList(const DungeonCard& card) override;

protected:
    void Fill(DungeonCard& card, const Floor& floor) const override;
    bool HasDifficulties(int) const override { return false; }
};
// The wave dungeon, with a ranking of the players who reach the highest wave.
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

// Boss raids, which have a table of their own.
class Control_Dungeon_BossRaid : public DungeonPanel {
public:
    Control_Dungeon_BossRaid() : DungeonPanel(DungeonUITab::BossRaid) {}
    using DungeonPanel::SetListItem;
    void SetListItem(DungeonCard& card, int dungeon) override;
    void DungeonInfoOpen(int id, int iDifficulty) override;
    void ClickRewardList(const DungeonCard& card) override;

protected:
    void AskServer() override;
    List<int> Dungeons() const override;
    bool HasDifficulties(int dungeon) const override;
    bool HasFloors(int dungeon, int difficulty) const override;
    std::string DifficultyKey(int dungeon) const override;
};
