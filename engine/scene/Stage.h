// The window and its canvas, and the units of both.
//
// Canvas units: 1080 x 2160, the origin at the upper left; the spare side of another window shape makes the canvas
// wider or taller, so templates anchor to it. World units: origin at the canvas centre, y up, always 216 canvas units.
#pragma once
#include <QMarginsF>
#include <QPointF>
#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickWindow>
#include <memory>
#include <optional>

class Stage : public QObject {
    Q_OBJECT
public:
    static constexpr QSizeF design { 1080, 2160 };
    static constexpr double unit = 216;
    static constexpr int dragDistance = 30; // canvas units; less is a click

    struct Tap {
        QPointF place { -1e9, -1e9 }; // on the canvas
        double time = -1e9;           // by the loop's unscaled time
    };

    Stage();
    ~Stage() override;
    QQuickWindow& window;
    bool keepsWindow = false; // the window stays open for the next stage
    QQmlEngine templates;     // what every template is made with
    QQuickItem* const canvas;

    double scale() const { return m_scale; }                  // window pixels to one canvas unit
    QMarginsF safeArea() const { return m_insets / m_scale; } // notch and rounded corners, in canvas units
    void setInsets(QMarginsF windowPixels);
    // The upper edge of the phone's keyboard in window pixels, 0: none. The text field is moved above it.
    void setKeyboard(double top);
    void redraw(); // every item of the canvas looks again at what it shows

    QPointF center() const { return { canvas->width() / 2, canvas->height() / 2 }; }
    QPointF canvasToWorld(QPointF point) const;
    QPointF worldToCanvas(QPointF point) const;
    QPointF windowToCanvas(QPointF point) const { return (point - canvas->position()) / m_scale; }
    QPointF canvasToWindow(QPointF point) const { return point * m_scale + canvas->position(); }
    QPointF worldOf(const QQuickItem* item) const; // its transform origin

    // A phone's fingers come as a mouse, and only one at a time: lists would mix up several.
    bool eventFilter(QObject* window, QEvent* event) override;
    void touch(QEvent::Type mouse, QPointF windowPixels, quint64 ms);
    bool isFingerOn(const QQuickItem* item) const; // on the item, or on something in it
    void takeFingerFrom(const QQuickItem* item);   // the finger moves and presses nothing until it comes down anew
    void ignoreFingers(double seconds);            // those that come down now: they were meant for what has just gone
    double sinceTouch() const;                     // seconds; 0 while a finger is on something
    const Tap& lastTap() const { return m_tap; }   // the last that has ended; a drag leaves none

signals:
    void fitted(); // the window changed its shape

private:
    void fit();
    void rise();
    void noteTap(QPointF releasedAt);
    void follow(const QTouchEvent& fingers);
    bool isTypedOn(QPointF windowPixels) const;
    static QQuickWindow& openWindow();
    static inline std::unique_ptr<QQuickWindow> open; // the window, which outlives a stage that keeps it
    double m_scale = 1, m_keyboard = 0;
    QMarginsF m_insets;
    std::optional<int> m_finger; // the finger that is followed
    QPointF m_fingerAt;          // where that finger is, in window pixels
    double m_released = -1e9;    // when a finger last went up, by the loop's unscaled time
    QPointF m_pressed;           // where a finger last came down, on the canvas
    Tap m_tap;
    double m_hearsFrom = -1e9; // fingers that come down before this time are ignored
};

Stage& stage();
