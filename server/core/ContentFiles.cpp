/*
 * Loads the .json files below the config folder into memory once and serves them as text, as
 * parsed Json or as single rows. Find has Sum build the two summary files on demand, while Read
 * and Row fill their own caches from files_ at first use. Cached entries aren't dropped, so a file
 * changed on disk later isn't noticed.
 */
#include "server/core/ContentFiles.h"

#include <filesystem>
#include <fstream>

#include "base/Digest.h"

ContentFiles::ContentFiles(const std::string& content) {
    std::filesystem::path root = std::filesystem::path(content) / "config";
    List<std::string> paths;
    for (auto& entry : std::filesystem::recursive_directory_iterator(root))
        if (entry.is_regular_file() && entry.path().extension() == ".json")
            paths.Add(entry.path().lexically_relative(root).generic_string());
    // A directory walk has no specified order; sorting makes the files go in the same way at each
    // start.
    paths.Sort();

    for (auto& path : paths) {
        std::ifstream file(root / path, std::ios::binary);
        std::string text(std::filesystem::file_size(root / path), 0);
        if (!file.read(text.data(), std::streamsize(text.size())))
            throw Error((root / path).string() + ": can't be read");
        files_.Set(path, std::move(text));
    }
}

const std::string* ContentFiles::Find(const std::string& path) {
    if (path == "fingerprint.json" || path == "bundle.json") Sum();
    return files_.Find(path);
}

// A language is for those who speak it: they ask for its file. Who doesn't finds it in the fingerprint only.
static bool IsForAll(const std::string& path) {
    return !path.starts_with("localization/") || path == "localization/EN.json";
}

void ContentFiles::Sum() {
    // The bundle is set last, so when it is there, both files are. Summing again would count the
    // two summaries as content.
    if (files_.Contains("bundle.json")) return;
    Json list = Json::List(), bundle = Json::List();
    std::string hashes;
    int64_t size = 0;
    for (auto& [path, text] : files_) {
        std::string hash = ToHex(Sha1(text));
        // The overall hash is taken over these hex digests in a row, so it changes with any file's
        // content.
        hashes += hash;
        list.Add(Json::Object("hash", hash, "file", path));
        if (!IsForAll(path)) continue;
        size += int64_t(text.size());
        bundle.Add(Json::Object("path", path, "content", text));
    }
    files_.Set("fingerprint.json", Json::Object("hash", ToHex(Sha1(hashes)), "size", size, "files", list).Write());
    files_.Set("bundle.json", bundle.Write());
}

Json ContentFiles::Read(const std::string& path) {
    if (auto known = read_.Find(path)) return *known;
    auto text = files_.Find(path);
    if (!text) {  // requests can ask for any: don't let them fill the memory or the log
        // After 100 different missing paths, further ones are neither remembered nor logged.
        if (missing_.Count() < 100 && missing_.Add(path)) Log::Warning("There is no configuration file " + path);
        return {};
    }
    Json json = Json::Parse(*text, path);
    read_.Set(path, json);
    return json;
}

Json ContentFiles::Row(const std::string& path, const std::string& list, const std::string& id) {
    std::string key = path + " " + list;
    if (!rows_.Contains(key)) {
        Map<std::string, Json> rows;
        Json json = Read(path);
        // "mainJobs/rewards" steps into json["mainJobs"] and then into its "rewards".
        for (auto& name : Split(list, '/')) json = json[name];
        for (auto& row : json.Items()) rows.Set(row["id"].Text(), row);
        rows_.Set(key, std::move(rows));
    }
    return rows_.Find(key)->Get(id, Json());
}
