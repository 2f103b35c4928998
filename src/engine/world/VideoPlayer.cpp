/*
 * Runs the clock of a film without decoding it. Prepare only sets a flag; the next Advance reads
 * the length from the file and fires Prepared. Later calls move the time, and at the end they fire
 * LoopPointReached and either wrap around or stop. Play may come first, since the time stands
 * still until the film is prepared.
 */
#include "engine/world/VideoPlayer.h"

#include "engine/ClassInfo.h"

#include <fstream>

COMPONENT(VideoPlayer, Component, FIELDS(File, Loops, Speed), ACTIONS(Prepare, Play, Stop))

void VideoPlayer::Prepare() {
    isPreparing = true;
    isPrepared = false;
}
void VideoPlayer::Play() {
    if (!isPrepared && !isPreparing) Prepare();
    isPlaying = true;
}
void VideoPlayer::Stop() {
    isPlaying = isPreparing = isPrepared = false;
    time = 0;
}
void VideoPlayer::Disabled() {
    LeaveFrames();
    Stop();
}

void VideoPlayer::Advance(float seconds) {
    if (isPreparing) {
        isPreparing = false;
        isPrepared = true;
        time = 0;
        length = LengthOf(File);
        // The state is complete before this, so handlers can already read the length or call Play.
        Prepared.Fire();
        return;
    }
    if (!isPlaying || !isPrepared) return;
    time += seconds * Speed;
    if (time < length) return;
    // A length of 0 ends even a looping film, as fmod by 0 gives no number. With a length of 10, a
    // time of 10.5 goes on at 0.5.
    isPlaying = Loops && length > 0;
    time = isPlaying ? std::fmod(time, length) : length;
    LoopPointReached.Fire();
}

namespace {
uint64_t BigEndian(const char* bytes, int count) {
    uint64_t value = 0;
    for (int i = 0; i < count; ++i) value = value << 8 | static_cast<uint8_t>(bytes[i]);
    return value;
}
} // namespace

// An MP4 file is made of boxes: length, kind, content. The film's length stands in "mvhd", which lies in "moov".
double VideoPlayer::LengthOf(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    char head[40];
    for (int boxes = 0; boxes < 1000 && file.read(head, 8); ++boxes) {
        uint64_t size = BigEndian(head, 4), read = 8;
        std::string_view kind(head + 4, 4);
        // Only the head of the box was read, so the next turn finds the first box inside it.
        if (kind == "moov") continue; // its boxes follow
        if (kind == "mvhd") {
            if (!file.read(head, 32)) return 0;
            // Version 1 has longer dates and an 8-byte length, which moves the fields. 90000 parts
            // at 1000 per second are 90 seconds.
            bool isLong = head[0] == 1;
            uint64_t perSecond = BigEndian(head + (isLong ? 20 : 12), 4);
            uint64_t parts = BigEndian(head + (isLong ? 24 : 16), isLong ? 8 : 4);
            double seconds = perSecond ? static_cast<double>(parts) / static_cast<double>(perSecond) : 0;
            return seconds < 24 * 3600 ? seconds : 0;
        }
        // A size of 1 means that the real one follows in 8 bytes, which makes the head 16 bytes
        // long.
        if (size == 1) {
            if (!file.read(head, 8)) return 0;
            size = BigEndian(head, 8);
            read = 16;
        }
        // A size smaller than its own head would make the subtraction below wrap around.
        if (size < read || size > 1ull << 40) return 0;
        file.seekg(static_cast<std::streamoff>(size - read), std::ios::cur);
    }
    return 0;
}
