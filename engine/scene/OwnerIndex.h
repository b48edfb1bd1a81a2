#pragma once
#include <memory>
#include <unordered_map>
#include <vector>

namespace engine {
// Finds what belongs to an owner among thousands of entries. The first few questions walk through all of them; when
// more come before the next Forget(), as when a large window closes, an index answers.
template <class T>
class OwnerIndex {
public:
    using Entry = std::shared_ptr<T>;

    // Visits what may belong to the owner. `owners(entry, add)` tells whose an entry is. Until Forget() entries are
    // only added at the end.
    template <class Owners, class Visit>
    void Find(const std::vector<Entry>& all, const void* owner, Owners owners, Visit visit) {
        if (all.empty()) return;
        if (++questions_ <= 8) {
            for (size_t i = 0; i < all.size(); i++) visit(Entry(all[i]));  // the visit may add others
            return;
        }
        for (; known_ < all.size(); known_++) owners(*all[known_], [&](const void* own) { Note(own, all[known_]); });
        auto [begin, end] = entries_.equal_range(owner);
        std::vector<Entry> found;
        for (; begin != end; ++begin) found.push_back(begin->second);
        for (auto& entry : found) visit(entry);
    }
    // An entry that was there already got another owner.
    void Add(const void* owner, const Entry& entry) {
        if (known_ > 0) Note(owner, entry);
    }
    void Forget() {
        questions_ = 0;
        if (known_ == 0) return;
        known_ = 0;
        entries_.clear();
    }

private:
    void Note(const void* owner, const Entry& entry) {
        if (owner) entries_.emplace(owner, entry);
    }
    std::unordered_multimap<const void*, Entry> entries_;
    size_t known_ = 0;
    int questions_ = 0;
};
}  // namespace engine
