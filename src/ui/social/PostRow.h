// A row with a mail or a note. It counts down to the moment at which the mailbox deletes that.
#pragma once

#include "ui/framework/CountDown.h"
#include "ui/framework/ListItem.h"

class Image;
class ItemIcon_New;
class MailWindow;
class Text;
struct MailData;
struct NoteData;

class PostRow : public ListItem {
public:
    void SetTime(uint32_t uLimitT); // server time

    uint32_t unique = 0; // the id of the mail or note; 0 in an empty row
    Ref<Text> Text_Title, Text_Content, Text_Time;

protected:
    Ref<MailWindow> Window() const;
    virtual void TimeProcess(int64_t secondsLeft) { WriteTime(secondsLeft); }
    void WriteTime(int64_t secondsLeft, int64_t redBelow = 0);

private:
    CountDown remaining;
};

class ListItem_Mail : public PostRow {
public:
    void MailGain();
    void Show(const MailData& mail); // all windows fill their rows by this

    List<Ref<ItemIcon_New>> ItemIcon; // the items and goods in the mail, by their place there
    Ref<SceneObject> _obj_Badge_ListItem_Mail;

protected:
    void TimeProcess(int64_t secondsLeft) override; // red on the last day

private:
    void ShowAttachments(const MailData& mail);
};

class ListItem_Note : public PostRow {
public:
    void Show(const NoteData& note); // all but its sender, for whom each window has words of its own
    void NoteRead();

    Ref<Text> Text_Sender;
    Ref<Image> Button_Read;
    Ref<SceneObject> _obj_Badge_ListItem_Note;
};
