// The rows of the window for castles (UICon_Castle).
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Image;
class Text;
struct CastleInfoData;
struct stWorldCastleArmySettingInfo;

// A castle: its owner and its income.
class ListItem_CastleInfo : public ListItem {
public:
    void SetListItem(const CastleInfoData& CastleInfoData);
    void ClickCastleInfo();       // lists the clans that have declared war on it
    void ClickSuccessiveReward(); // shows the bonuses for keeping the castle several times in a row

    int _iCastleIndex = 0;

    Ref<Text> _Text_CastleName, _Text_CastleCount, _Text_MunpaInfo, _Text_MunpaName, _Text_DayTitle, _Text_Day;
    Ref<Text> _Text_OccupyTitle, _Text_OccupyDia, _Text_OccupyCoin;
    Ref<Text> _Text_OccupyValueTitle, _Text_OccupyValueDia, _Text_OccupyValueCoin;
    Ref<Image> _Image_CastleImage, _Image_MunpaMarkOut, _Image_MunpaMarkIn, _Image_OccuopCoin;
    Ref<SceneObject> _SuccessiveBtn;

protected:
    void Created() override;
};

// A clan that has declared war, or the army of a server.
class ListItem_CastleRanking : public ListItem {
public:
    // A clan. iRank: from 1, or 0 if it doesn't attack; i64Proclamation: how many coins it has paid for declaring war.
    void SetListItem(int iRank, const std::string& strMunpaName, const std::string& strMunpaMaster,
                     int64_t i64Proclamation);
    // The army of a server. iArr: the server's number, from 1; bAlliance: the player belongs to this army.
    void SetListItem(int iArr, const std::string& strServerName, const stWorldCastleArmySettingInfo& stSettingInfo,
                     bool bAlliance);
    void ResetItem(); // shows nobody
    void MarkOwn(bool isOwn);

    Ref<Text> _Text_Ranking, _Text_MunpaName, _Text_MunpaMaster, _Text_Proclamation;
    List<Ref<Text>> _Text_DataT, _Text_Data;
    Ref<SceneObject> _Icon_Alliance, OwnGround;

private:
    void ShowClan(const std::string& name, const std::string& master);
    void ClearData();
};
