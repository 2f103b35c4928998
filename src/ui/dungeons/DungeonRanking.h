// The rankings of the damage contest and of the wave dungeon: a list, and the player's own rank below it.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class Text;
enum class enum_RankingType : int32_t;

class DungeonRankRow : public ListItem {
public:
    virtual void SetList(int rank, const std::string& name, int score);

    Ref<SceneObject> OwnGround;
    Ref<Text> _Text_Rank, _Text_NickName;
};

class DungeonRanking : public UICon {
public:
    void SetRanking(enum_RankingType type); // this ranking has come; shows it if it's the one that was asked for
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<InfinitScroll> infiniteScroll;

protected:
    virtual DungeonRankRow& OwnRow() const = 0;
    void Ask(enum_RankingType type); // each time anew, since the player may have just improved his place

private:
    std::optional<enum_RankingType> asked;
    struct Entry {
        int Rank = 0;
        std::string Name;
        int Score = 0;
    };
    List<Entry> entries;
};

class ListItem_DPSRankList : public DungeonRankRow {
public:
    void SetList(int rank, const std::string& name, int score) override;

    Ref<Text> _Text_Score;
};
class ListItem_WaveDungeonRanking : public DungeonRankRow {
public:
    void SetList(int rank, const std::string& name, int score) override; // score: packed as a WaveScore

    Ref<Text> _Text_Round, _Text_Time, _Text_Difficulty;
};
