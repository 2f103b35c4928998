#include "engine/Files.h"

#include <filesystem>
#include <fstream>

#include <fcntl.h>
#include <unistd.h>

namespace fs = std::filesystem;

std::string Files::FolderName = "client";

namespace {
std::string UserFolder(const char* variable, const char* below) {
    // The variables only count when they hold a full path.
    if (const char* set = std::getenv(variable); set && set[0] == '/') return fs::path(set) / Files::FolderName;
    const char* home = std::getenv("HOME");
    return fs::path(home && home[0] == '/' ? home : "/tmp") / below / Files::FolderName;
}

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

std::optional<std::string> Files::Read(const std::string& path) {
    std::error_code error;
    if (!fs::is_regular_file(path, error)) return {};
    std::ifstream file(path, std::ios::binary);
    const auto size = fs::file_size(path, error);
    if (!file.is_open() || error) return {};
    std::string bytes(size, '\0');
    file.read(bytes.data(), static_cast<std::streamsize>(bytes.size()));
    bytes.resize(static_cast<size_t>(file.gcount()));
    if (file.bad()) return {};
    return bytes;
}

bool Files::Write(const std::string& path, std::string_view bytes) {
    std::error_code error;
    fs::path folder = fs::path(path).parent_path();
    if (!folder.empty() && !fs::exists(folder, error)) {
        fs::create_directories(folder, error);
        fs::permissions(folder, fs::perms::owner_all, error);
    }
    std::string temporary = path + ".XXXXXX";
    int file = ::mkstemp(temporary.data()); // readable by its owner only
    if (file < 0) return false;
    bool written = WriteAll(file, bytes);
    written = ::close(file) == 0 && written;
    if (written) fs::rename(temporary, path, error);
    if (written && !error) return true;
    ::unlink(temporary.c_str());
    return false;
}

bool Files::Exists(const std::string& path) {
    std::error_code error;
    return fs::exists(path, error);
}
bool Files::IsPlainName(std::string_view name) {
    return !name.empty() && name.size() <= 200 && name[0] != '.' &&
           name.find_first_of(std::string_view("/\\\0", 3)) == std::string_view::npos;
}
