// The record book: pieces that materials unlock, each with an option.
#pragma once

#include "ui/framework/UICon.h"

class ListItem_RecordOption;
class RecordOptionCon;
class RecordPieceInfo;
class _TextData_RecordPiece;

class UICon_Book_Record : public UICon {
public:
    void SetPieceList();
    void UpdatePiece(uint32_t pieceIndex);
    void UpdateContentsPower();
    bool RecordBook_BadgeCheck();
    void Set_ReceiveRewardButton();

    Ref<RecordPieceInfo> _RecordPieceInfo;
    Ref<RecordOptionCon> _RecordOptionCon;
};

// The piece that is chosen.
class RecordPieceInfo : public Component {
public:
    void SetButtonState(bool bOpen);
};

// Its options.
class RecordOptionCon : public Component {
public:
    void SetOptionList_Reroll(const List<uint32_t>& rerollOptionIndices); // one of them can be chosen
    void Set_MaterialCon(const _TextData_RecordPiece* materialItem);
    void SetOptionList(int chronicleIndex, int pieceSlotIndex);

    bool bSelect = true; // nothing is to be chosen
    Ref<ListItem_RecordOption> _Selected_RecordOptionList;
    List<Ref<ListItem_RecordOption>> Listitem_Normal;
};
