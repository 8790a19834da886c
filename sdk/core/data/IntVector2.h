// A pair of whole numbers. Dividing by 0 gives (0, 0) in place of a crash.
#pragma once
#include <QPointF>
#include <QString>
#include <cmath>
#include <optional>

namespace Quelto {

// A plain value: the operators return new pairs, and NormalizeCeiled alone changes the pair it is
// called on. Sums, differences and products are computed in int, so the caller must keep them in
// its range.
struct IntVector2 {
    int x = 0, y = 0;

    IntVector2() = default;
    IntVector2(int x, int y) : x(x), y(y) {}
    // Cuts towards 0: 2.9 gives 2 and -2.9 gives -2.
    IntVector2(float x, float y) : x(int(x)), y(int(y)) {}
    explicit IntVector2(const QPointF& vector) : x(int(vector.x())), y(int(vector.y())) {}
    // An empty optional gives (0, 0).
    explicit IntVector2(const std::optional<IntVector2>& other) : IntVector2(other.value_or(IntVector2())) {}

    static IntVector2 zero() { return {}; }
    static IntVector2 one() { return { 1, 1 }; }

    float Length() const { return float(std::hypot(double(x), double(y))); }
    IntVector2& NormalizeCeiled() // each part to -1, 0 or 1
    {
        // A difference of two truths: 5 gives 1 - 0, -7 gives 0 - 1, and 0 stays 0.
        x = (x > 0) - (x < 0);
        y = (y > 0) - (y < 0);
        return *this;
    }
    QPointF ToVector2() const { return QPointF(x, y); }
    QString ToString() const { return QString("[%1,%2]").arg(x).arg(y); }

    static qint64 DistanceSquared(IntVector2 a, IntVector2 b)
    {
        // Widened before subtracting, as the difference of two ints may not fit in an int.
        const qint64 x = qint64(a.x) - b.x, y = qint64(a.y) - b.y;
        return x * x + y * y;
    }
    // Rounds up, so different points are at least 1 apart: (0, 0) to (1, 1) is 1.41 and gives 2.
    static int Distance(IntVector2 a, IntVector2 b) { return int(std::ceil(std::sqrt(double(DistanceSquared(a, b))))); }

    friend IntVector2 operator+(IntVector2 a, IntVector2 b) { return { a.x + b.x, a.y + b.y }; }
    friend IntVector2 operator-(IntVector2 a, IntVector2 b) { return { a.x - b.x, a.y - b.y }; }
    friend IntVector2 operator*(IntVector2 a, IntVector2 b) { return { a.x * b.x, a.y * b.y }; }
    friend IntVector2 operator*(IntVector2 a, int factor) { return { a.x * factor, a.y * factor }; }
    friend IntVector2 operator/(IntVector2 a, int by) // in 64 bits, where the smallest number has a positive twin
    {
        return by ? IntVector2(int(qint64(a.x) / by), int(qint64(a.y) / by)) : IntVector2();
    }
    friend IntVector2 operator%(IntVector2 a, int by)
    {
        // A remainder by 0 leaves the pair as it is, unlike the division, which gives (0, 0). The
        // sign follows the pair: -7 % 3 is -1.
        return by ? IntVector2(int(qint64(a.x) % by), int(qint64(a.y) % by)) : a;
    }
    friend bool operator==(IntVector2 a, IntVector2 b) { return a.x == b.x && a.y == b.y; }
    // Unsigned, so that large parts wrap around instead of overflowing. It must use just what ==
    // compares, or equal pairs would get lost in a QHash.
    friend size_t qHash(IntVector2 a, size_t seed = 0) { return (16337u + 31u * uint(a.x) + uint(a.y)) ^ seed; }
};

}
