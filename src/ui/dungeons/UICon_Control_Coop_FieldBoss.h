// Shows how much each player has contributed to the fight against a cooperative field boss. It opens when the server
// sends the result.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class Text;

class ListItem_Coop_FieldBoss : public ListItem {
public:
    void SetList(int rank, const stCoopBossRank& player); // rank counts from 0
    // Shows the player's own row. His rank is found by his name in the list.
    void MySetList(const stCoopBossRank& mine, const List<stCoopBossRank>& all);

    Ref<Text> Text_Rank, Text_name, Text_Contribute;
    Ref<SceneObject> OwnGround, Munpa_Object;
    Ref<Image> Image_MunpaMark, Image_MunpaMarkBg;

private:
    void Show(const stCoopBossRank& player);
};

class UICon_Control_Coop_FieldBoss : public UICon {
public:
    void Open() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<::InfinitScroll> InfinitScroll;
    Ref<SceneObject> Obj_None;
    Ref<ListItem_Coop_FieldBoss> my_Coop_FieldBoss;
    std::shared_ptr<List<stCoopBossRank>> CoopRankList;
};
