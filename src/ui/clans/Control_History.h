// Lists what has happened in the clan, and which fights its members had with other clans.
#pragma once

#include "engine/Containers.h"
#include "protocol/Clans.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

#include <span>

class Image;
class InfinitScroll;
class Text;

class ListItem_History : public ListItem {
public:
    void SetHistory(const std::string& history, const std::string& time);

    Ref<Text> Text_History, Text_Time;
};

class Control_History_Log : public UICon {
public:
    void UpdateUI(std::span<const MunpaLog> log);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    // Describes an event, with the values of MunpaLog: type is a ClanEvent, name the member or the other clan, and var
    // the new level, rank, station or amount.
    static std::string GetHistory(int type, const std::string& name, int var);
    // A line of such a history: `text` has "#" in the place of the name, "@" in that of the number, and "!" in that of
    // a member's rank.
    static std::string LineOf(const std::string& text, const std::string& name, const std::string& number, int rank);

    Ref<InfinitScroll> _InfinitScroll;
    Ref<SceneObject> Obj_HistoryNone;

private:
    List<MunpaLog> _List_MunpaLog;
};

class ListItem_MunpaKillLog : public ListItem {
public:
    void SetHistory(const stMunpaKillList& fight);

    Ref<Text> Text_Date, Text_MemberName, Text_Type, Text_EnemyName, Text_EnemyMunpaName;
    Ref<Image> Img_MemberJob, Img_Type, Img_EnemyJob, Img_MunpaMark, Img_MunpaMarkBg;
};

class Control_History_KillLog : public UICon {
public:
    void UpdateUI(std::span<const stMunpaKillList> log);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<InfinitScroll> _InfinitScroll;
    Ref<SceneObject> Obj_KillLogNone;

private:
    List<stMunpaKillList> _List_KillLog;
};

class Control_History : public UICon {
public:
    // Opens the window.
    void SetConfirm_History(std::span<const MunpaLog> log, std::span<const stMunpaKillList> killLog);

    Ref<Control_History_Log> control_History_Log;
    Ref<Control_History_KillLog> control_History_KillLog;
};
