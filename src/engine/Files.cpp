/*
 * Finds the client's folders through environment variables, lists the player's newest pictures and
 * videos, and reads, replaces and locks files. Pictures and Videos both hand the folders from
 * PlayersFolders to NewestFirst and take from the front of its list. Write and Lock create a
 * missing folder first. Nothing is remembered between calls: a lock lives in the pointer that Lock
 * returns.
 */
#include "engine/Files.h"

#include "engine/TextTools.h"

#include <filesystem>
#include <fstream>

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {
constexpr const char* OwnFolder = "client"; // the name of both folders of the client

// With XDG_DATA_HOME=/d the result is /d/client; without it and with HOME=/home/a it is
// /home/a/.local/share/client. A missing or relative HOME is replaced by /tmp, so the path is
// always absolute.
std::string UserFolder(const char* variable, const char* below) {
    // The variable only counts when it holds an absolute path.
    if (const char* set = std::getenv(variable); set && set[0] == '/') return fs::path(set) / OwnFolder;
    const char* home = std::getenv("HOME");
    return fs::path(home && home[0] == '/' ? home : "/tmp") / below / OwnFolder;
}

// A single write may take only some of the bytes, so the loop goes on with the rest, and repeats a
// call that a signal interrupted. The fsync puts the data on the disk before Write renames the
// file.
bool WriteAll(int file, std::string_view bytes) {
    while (!bytes.empty()) {
        ssize_t written = ::write(file, bytes.data(), bytes.size());
        if (written < 0 && errno == EINTR) continue;
        if (written <= 0) return false;
        bytes.remove_prefix(written);
    }
    return ::fsync(file) == 0;
}
} // namespace

std::string Files::DataFolder() {
    return UserFolder("XDG_DATA_HOME", ".local/share");
}
std::string Files::CacheFolder() {
    return UserFolder("XDG_CACHE_HOME", ".cache");
}

// The folders where players usually keep what they have of one kind, beginning with the most likely one. `variable`
// names it if the player has chosen it himself; the others lie in his home.
static std::vector<fs::path> PlayersFolders(const char* variable, std::initializer_list<const char*> usual) {
    std::vector<fs::path> folders;
    const auto add = [&](const char* name, const char* below) {
        const char* set = std::getenv(name);
        if (!set || set[0] != '/') return;
        const fs::path folder = fs::path(set) / below;
        // "/home/a" joined with "" becomes "/home/a/", which has no file name, so its parent path
        // "/home/a" is taken.
        folders.push_back(folder.has_filename() ? folder : folder.parent_path()); // without a slash at its end
    };
    add(variable, "");
    for (const char* below : usual) add("HOME", below);
    return folders;
}
static std::vector<fs::path> PictureFolders() {
    return PlayersFolders("XDG_PICTURES_DIR", {"Pictures", "사진", "Downloads", "다운로드"});
}
std::string Files::PicturesFolder() {
    const std::vector<fs::path> folders = PictureFolders();
    std::error_code error;
    for (const fs::path& folder : folders)
        if (fs::is_directory(folder, error)) return folder.string();
    // If none of them exists, the most likely folder is still returned, so callers can't rely on
    // its existence. The text is empty only when neither variable holds an absolute path.
    return folders.empty() ? "" : folders.front().string();
}

// The files in these folders with one of the endings, the newest first.
static std::vector<std::string> NewestFirst(const std::vector<fs::path>& folders,
                                            std::initializer_list<const char*> endings, uintmax_t largest) {
    std::vector<std::pair<fs::file_time_type, std::string>> found;
    std::error_code error;
    for (const fs::path& folder : folders)
        for (const fs::directory_entry& file : fs::directory_iterator(folder, error)) {
            const std::string ending = file.path().extension().string();
            const auto is = [&](const char* wanted) { return EqualsIgnoreCase(ending, wanted); };
            if (std::ranges::none_of(endings, is) || !file.is_regular_file(error)) continue;
            const uintmax_t size = file.file_size(error);
            if (!error && size <= largest) found.emplace_back(file.last_write_time(error), file.path().string());
        }
    // The time comes first in each pair, so it decides the order, and the path only between equal
    // times. Sorting through reverse iterators puts the largest, thus newest, in front.
    std::sort(found.rbegin(), found.rend());
    std::vector<std::string> paths;
    for (auto& [time, path] : found) paths.push_back(std::move(path));
    return paths;
}

std::vector<std::string> Files::Pictures(size_t most, const std::function<bool(std::string_view data)>& fits) {
    constexpr uintmax_t Largest = 4'000'000; // bytes
    std::vector<std::string> paths;
    for (const std::string& path : NewestFirst(PictureFolders(), {".png"}, Largest)) {
        // Checked before reading, so no older file is loaded once there are enough.
        if (paths.size() == most) break;
        const auto data = Read(path);
        if (data && fits(*data)) paths.push_back(path);
    }
    return paths;
}
std::vector<std::string> Files::Videos(size_t most) {
    std::vector<std::string> paths =
        NewestFirst(PlayersFolders("XDG_VIDEOS_DIR", {"Videos", "비디오", "Downloads", "다운로드"}),
                    {".mp4", ".webm", ".mkv", ".mov", ".avi"}, std::numeric_limits<uintmax_t>::max());
    if (paths.size() > most) paths.resize(most);
    return paths;
}

std::optional<std::string> Files::Read(const std::string& path) {
    std::error_code error;
    if (!fs::is_regular_file(path, error)) return {};
    std::ifstream file(path, std::ios::binary);
    const auto size = fs::file_size(path, error);
    if (!file.is_open() || error) return {};
    std::string bytes(size, '\0');
    file.read(bytes.data(), static_cast<std::streamsize>(bytes.size()));
    // The file may have become shorter since its size was taken: if 10 bytes were expected and 7
    // came, 7 are kept.
    bytes.resize(static_cast<size_t>(file.gcount()));
    if (file.bad()) return {};
    return bytes;
}

static void MakeFolderOf(const std::string& path) {
    std::error_code error;
    const fs::path folder = fs::path(path).parent_path();
    // A folder that already exists keeps its permissions; only one that was missing is restricted
    // to its owner.
    if (folder.empty() || fs::exists(folder, error)) return;
    fs::create_directories(folder, error);
    fs::permissions(folder, fs::perms::owner_all, error);
}

bool Files::Write(const std::string& path, std::string_view bytes) {
    MakeFolderOf(path);
    // Lies beside the target, so that the rename stays within one file system and replaces the old
    // file in one step. mkstemp overwrites the X's in place, so afterwards this holds the real
    // name.
    std::string temporary = path + ".XXXXXX";
    int file = ::mkstemp(temporary.data()); // readable by its owner only
    if (file < 0) return false;
    bool written = WriteAll(file, bytes);
    // close stands first so that it runs even after a failed write; its own failure counts too.
    written = ::close(file) == 0 && written;
    std::error_code error;
    if (written) fs::rename(temporary, path, error);
    if (written && !error) return true;
    ::unlink(temporary.c_str());
    return false;
}

std::shared_ptr<void> Files::Lock(const std::string& path) {
    MakeFolderOf(path);
    const int file = ::open(path.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, S_IRUSR | S_IWUSR);
    if (file < 0) return nullptr;
    // From here on the pointer owns the descriptor, so the failing return below closes it as well.
    // Closing it releases the lock; O_CLOEXEC keeps programs started later from inheriting it and
    // holding the lock longer.
    const std::shared_ptr<int> lock(new int(file), [](const int* held) {
        ::close(*held);
        delete held;
    });
    while (::flock(file, LOCK_EX) != 0)
        if (errno != EINTR) return nullptr;
    return lock;
}

bool Files::Exists(const std::string& path) {
    std::error_code error;
    return fs::exists(path, error);
}
bool Files::IsPlainName(std::string_view name) {
    // The length 3 is given because the null character is one of the forbidden ones and would
    // otherwise end the text.
    return !name.empty() && name.size() <= 200 && name[0] != '.' &&
           name.find_first_of(std::string_view("/\\\0", 3)) == std::string_view::npos;
}
